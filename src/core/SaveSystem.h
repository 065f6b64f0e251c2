// The save layer of the medical and the beauty hospital.
#pragma once
#include "engine/Math.h"
#include "mechanics/progress/SaveBase.h"

class SaveSystem : public SaveBase, public Single<SaveSystem> {
public:
    // (-1, -1, -1) for a place that was never stored.
    void SavePosition(std::string_view name, float x, float y, float z) const;
    Vector3 LoadPosition(std::string_view name) const;

    void OnCreated() override;

protected:
    PrizeKeys PrizeKey() const override { return {"LevelUpPrizeSave", "LevelUpTokenPrizeSave"}; }
    FirstGrants Grants() const override;
    void ReportFirstMoney(int money) const override;
    void ReportFirstGems(int gems) const override;
    void ReportFirstAmmo(int ammo) const override;
};
