// A hospital's level and stars.
#pragma once
#include <string>
#include <vector>

#include "engine/Component.h"
#include "engine/Event.h"
#include "engine/SceneObject.h"
#include "engine/StartOrder.h"
#include "engine/drawing/Material.h"
#include "mechanics/RunningHospital.h"

// What a level opens, and what it puts away.
struct LevelUnlocks {
    std::vector<Ref<SceneObject>> unlockObjects, lockObjects;

    // The colours of the level before this one.
    SharedMaterial floorMaterial;                // of all floors alike, or ...
    std::vector<SharedMaterial> floorMaterials;  // ... of each
    std::vector<SharedMaterial> rugMaterials;    // edge and middle
    Color doorColor;
    std::vector<Color> wallBodyColors, wallLowerColors;  // for each material of the walls
};

// A thing that the compass can point at. Its first child is the marker; the lower the order, the sooner.
struct CompassList {
    Ref<SceneObject> compass;
    int priorityOrder = 0;
};

// Buying things earns stars, and enough stars end a level. Stars are counted over the whole hospital: a
// level's need is the total at which it ends.
class ProgressBase : public Component {
public:
    static constexpr int kOrder = StartOrder::Progress;
    // Set while no pad may take money, whatever `payingContinue` says: a special customer walks in.
    static inline PerRun<bool> cannotPay;

    int StateID = 0;
    int currentLevel = 0;
    float currentStar = 0, targetStar = 0;
    bool LevelUpPanelFinished = true;  // false while a level-up runs
    Event<int> OnLevelUp;              // the new level
    Event<float> OnStarAmountChange;

    // ---- From the scene: one entry for each level
    int maxLevel = 0;
    std::vector<float> levelStarNeeds;
    std::vector<int> levelPrizes, tokenPrizes;
    std::vector<int> levelPrizes2;  // money, while prices are tested
    std::vector<LevelUnlocks> levelUnlocks;
    std::vector<Ref<SceneObject>> ReceptionObjects;  // only the present level's furniture is shown

    std::vector<CompassList> compassGoalList2;

    int BoosterSpawnPointIndex = 0, MoneySpawnPointIndex = 0;
    int receptionistCount = 0;  // places at the desk, 1 to 3

    virtual void AddStar(float value) {}
    bool WillLevelUp(int starToAdd) const { return currentStar + float(starToAdd) >= targetStar; }
    int MoneyPrize(int level) const;
    int TokenPrize(int level) const;
    void LevelUpFinished() { LevelUpPanelFinished = true; }
    void OpenProgressUnlocks();
    virtual void DisplayStageColors(int stage) {}
    void UnlockReception(bool buy);
    // True while every pad has to pause: a camera trip, a level-up or an open panel.
    virtual bool payingContinue() const { return !LevelUpPanelFinished; }
    // The level's name in statistics: hospital digit and level, "107".
    std::string GetTjName(int level) const;
    std::string GetHspName() const { return std::to_string(StateID + 1); }
    virtual int LastLevel() const { return 10; }  // here stars end

    void OnCreated() override { Hospital().Enter(*this); }
    void Describe(Report& report) const override;

protected:
    float NeedOf(int level) const;  // 0 before the first
    void RestoreLevel();            // level and stars, also of a level-up that was cut off
    void PayPrize(int level);
    void ShowLevel(int level);  // what it opens and puts away
    void ShowReception();
    std::string CacheKey() const;  // the level that a level-up in progress will reach
};
