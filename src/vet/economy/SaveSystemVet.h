// The save layer of the veterinary hospital.
#pragma once
#include "mechanics/progress/SaveBase.h"

class SaveSystemVet final : public SaveBase, public Single<SaveSystemVet> {
public:
    void OnCreated() override;

protected:
    PrizeKeys PrizeKey() const override { return {"LevelUpPrizeSaveVet", "LevelUpTokenPrizeSaveVet"}; }
    FirstGrants Grants() const override;
    void ReportFirstMoney(int money) const override;
};
