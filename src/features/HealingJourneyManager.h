// The season's track of rewards.
#pragma once
#include <vector>

#include "engine/Event.h"
#include "features/HealingJourneyBar.h"
#include "mechanics/progress/SeasonTrack.h"
#include "mechanics/screen/ScreenHold.h"

// Buying and improving rooms earns points, and points open levels. Each level has a prize for everybody and a
// premium one for a video. It is one track for the whole profile: every hospital goes on with it.
class HealingJourneyManager final : public SeasonTrack, public Single<HealingJourneyManager> {
public:
    using Single<HealingJourneyManager>::Instance;
    static constexpr int kLevels = 30;
    static constexpr const char* kMainPrizeTaken = "HJDownTutorialComplete";

    std::vector<HealingJourneyBar> barList;
    int level = 0;         // levels passed: so many bars are open
    bool Premium = false;  // the premium track is the player's
    int RequiredXP() const { return IsComplete() ? 0 : barList[size_t(level)].RequiredXP; }
    bool IsComplete() const { return level == kLevels; }
    bool IsClaimable(int bar, bool isPremium) const;
    int FirstPrize(bool alsoForVideo) const;  // its bar, of those that can be had now; -1: none
    bool HasPrize() const override { return FirstPrize(false) >= 0; }

    Event<> OnChanged;
    Event<> OnLevelPassed;

    // ---- Points. They are kept from the purchase on, and count when they land.
    void EarnXP(int count) override;
    void AddXP(int count) override;

    // ---- Seasons
    static bool HasBegun();  // for good: there is always a next one
    void FirstStartingHealingJourney();
    void StartingHealingJourney();
    void DeleteAllKey();
    void DisabledAndWaitTimerHJ();

    // ---- The panel
    bool OpenPanel();  // false: something else has the screen
    void ClosePanel();
    void PanelClosed();
    void CollectButton(int bar, bool isPremium);
    void BuyPremiumButton();
    void OpenGemInfoPopUp();
    void GemButton();
    int lastGemPrice = kNoOffer;  // of the next level, while it is offered

    // ---- From the scene
    Ref<SceneObject> panel, GemInfoPopUp, HealingJourneyButton;
    Ref<SceneObject> firstTimeMarker;  // on that button

    void OnCreated() override;
    void OnStarted() override;
    void Describe(Report& report) const override;

private:
    static constexpr int kNoOffer = -1;
    enum class Season { None, Running, Over, Complete };

    void Enter(Season season);
    void Show(Season season);
    void Gain(int points);
    void LevelUp();
    void TellOfPrizes(int bar) const;
    void Save() const;
    Cloud& CloudOf(int bar, bool isPremium);
    void CollectCloud(int bar);
    void CollectCloudPremium(int bar);
    Routine Open();

    int flying = 0;  // points on their way
    WholeScreen screen;
};
