// What a new level brings in the medical and the beauty hospital: a department, patients, characters, and a
// prize.
#pragma once
#include <vector>

#include "mechanics/LevelUpBase.h"

class LevelUpPanel final : public LevelUpBase {
public:
    bool isEndGamePanel = false;
    bool ammoPrize = false;  // material for the ghost hunt comes with it

    static LevelUpPanel& Make(bool isEndOfHospital);

    // Ends when the prize was taken and the panel has gone.
    Routine StartAnimation();
    void SetAmmoPrize(bool value);

    // ---- Its parts
    Ref<SceneObject> Parent, LevelUpText, NewDeparmentImage, Title;
    Ref<SceneObject> ammoPrizeObject, newHospital, backdrop;
    std::vector<Ref<SceneObject>> unlockedItems;  // pop up one after the other

    void OnShown() override;
    void OnHidden() override;
    void Describe(Report& report) const override;

protected:
    Rules Rule() const override { return {1.5, "LevelUpPrizeSave", "LevelUpTokenPrizeSave"}; }
    bool HasGemOption() const override;
    void Collected(int times) override;

private:
    Routine Open();
    void LetPrizeFly();
};
