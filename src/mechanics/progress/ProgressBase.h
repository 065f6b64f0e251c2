// A hospital's level and stars.
#pragma once
#include <functional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/Component.h"
#include "engine/Event.h"
#include "engine/SceneObject.h"
#include "engine/StartOrder.h"
#include "mechanics/progress/RunningHospital.h"
#include "mechanics/rooms/StagePaint.h"

class OwnershipBase;
class PayStation;

// The objects that a level opens, and those that it puts away.
struct LevelUnlocks {
    std::vector<Ref<SceneObject>> unlockObjects, lockObjects;
    std::vector<Ref<SceneObject>> features;  // opened as well; they call the camera themselves
    StageLook look;                          // of the level before this one
};

// A thing that the compass can point at. Its first child is the marker; the lower the order, the sooner.
struct CompassList {
    Ref<SceneObject> compass;
    int priorityOrder = 0;
};

// Buying things earns stars, and enough stars end a level. Stars are counted over the whole hospital: a
// level's need is the total at which it ends.
//
// A level-up hands out the prize, opens what is new and shows it. One runs at a time, and its prize is the
// player's from the first moment on, however the game ends.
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
    int maxLevel = 0;  // the last one: here stars end
    std::vector<float> levelStarNeeds;
    std::vector<int> levelPrizes, tokenPrizes;
    std::vector<int> levelPrizes2;  // money, while prices are tested
    std::vector<LevelUnlocks> levelUnlocks;
    std::vector<Ref<SceneObject>> ReceptionObjects;  // only the present level's furniture is shown
    StagePaint paint;
    int cheatIndex = 0;  // the level whose colours -1 stands for

    // ---- Compass
    std::vector<CompassList> compassGoalList2;
    Ref<SceneObject> compassInGame;  // its button

    int BoosterSpawnPointIndex = 0, MoneySpawnPointIndex = 0;
    int receptionistCount = 0;  // places at the desk, 1 to 3

    // ---- The room upgrade that waits for the choice of its look
    bool roomUpgradeOpen = false;
    Ref<PayStation> roomUpgrade;
    std::string roomPrefKeyString;
    int gem = -1;  // what was paid in gems, -1: none
    void LastOpenPay(PayStation& upgrade, std::string_view prefKey, int gems);

    void AddStar(float value);
    bool WillLevelUp(int starToAdd) const { return currentStar + float(starToAdd) >= targetStar; }
    int MoneyPrize(int level) const;
    int TokenPrize(int level) const;
    void LevelUpFinished() { LevelUpPanelFinished = true; }
    // The consequences of a purchase besides what it opens.
    void AddProgress(OwnershipBase& ownership, std::string_view eventName = {}, bool withAd = false);
    void MoveRidesOn();  // to the places of the next department
    void MoveBagsOn();
    void OpenProgressUnlocks();
    void DisplayStageColors(int stage);
    void UnlockReception(bool buy);
    // True while every pad has to pause: a camera trip, a level-up or an open panel. What a purchase shows
    // would lie on top of it.
    bool payingContinue() const;
    virtual void ShowCompassGoals() {}
    virtual void ShowCurrentGoals() { ShowCompassGoals(); }  // what the compass' button does
    // The level's name in statistics: hospital digit and level, "107".
    std::string GetTjName(int level) const;
    std::string GetHspName() const { return std::to_string(StateID + 1); }

    void OnCreated() override;
    void Describe(Report& report) const override;

protected:
    // ---- The next level
    bool IsLevelUpDue() const { return currentStar >= targetStar && currentLevel < maxLevel; }
    void LevelUpIfDue();
    virtual Routine LevelUp();
    void EnterNextLevel();
    Routine HandOutPrize();
    Routine ShowWhatIsNew(std::function<Routine()> last = {});
    // Else stars for two levels bring the second one with the next star.
    virtual bool LevelsFollowAtOnce() const { return true; }
    virtual void AnnounceNextLevel() {}  // stars came in

    void RestoreProgress();  // level and stars, also of a level-up that was cut off, and what they opened
    virtual void Follow(const OwnershipBase& purchase) {}
    // Of the most important goals.
    std::vector<Ref<SceneObject>> CompassMarkers(size_t most) const;

private:
    Routine LevelUpAll();
    float NeedOf(int level) const;  // 0 before the first
    void RestoreLevel();
    void ShowLevel(int level);  // what it opens and puts away
    void ShowReception();
    std::string CacheKey() const;  // the level that a level-up in progress will reach

    bool isLevelingUp = false, starsCameMeanwhile = false;
};
