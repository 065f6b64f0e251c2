// Celebrates a new level in the medical and the beauty hospital: a department, patients, characters, and a
// prize.
#pragma once
#include <vector>

#include "mechanics/progress/LevelUpBase.h"

class LevelUpPanel final : public LevelUpBase {
public:
    bool isEndGamePanel = false;
    bool ammoPrize = false;  // material for the ghost hunt comes with it

    static LevelUpPanel& Make(bool isEndOfHospital);

    void SetAmmoPrize(bool value);

    // ---- Its parts
    Ref<SceneObject> ammoPrizeObject, newHospital;
    std::vector<Ref<SceneObject>> unlockedItems;  // pop up one after the other

    void OnShown() override;
    void OnHidden() override;
    void Describe(Report& report) const override;

protected:
    double PlainPrizeAfter() const override { return 1.5; }
    bool HasGemOption() const override;
    Routine ShowNews() override;
    void Collected(int times) override;
    void LetPrizeFly() override;
};
