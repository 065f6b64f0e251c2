// The boards of an emergency wave: its goals, their rewards and the time that is left. When the time is up, a
// video still saves everybody.
//
// A goal that is reached is the player's from then on, whatever happens to the game. The highest one is paid
// once, when the wave is over.
#pragma once
#include <optional>

#include "emergency/WaveBoards.h"
#include "engine/Component.h"
#include "mechanics/screen/ScreenHold.h"

class EmergencyPanel final : public Component, public Single<EmergencyPanel> {
public:
    enum Board { kWave = 0, kTimeIsUp = 2, kAllSaved = 3 };

    bool panelShow = false;      // a board is on the screen, or about to be
    bool failPanelOpen = false;  // the time of this wave was up

    // ---- Told by the ward
    void SetFillPanel(int patientCount, bool reset);  // `reset`: a new wave
    void SetRewardMoney();                            // somebody was cured: a goal may be reached
    // The player decides; then `EmergencyArea::FailBoardClosed`, or `SuccessfullWave` for a video.
    void OpenFailPanel();
    void Reward();                 // the wave is over: pays what it has brought
    void ShowTimer(bool isShown);  // and a siren, while the player is away from the ward

    // ---- The boards. A board that is asked for while another one is shown doesn't come.
    Routine ShowPanel(int panelIndex);  // the wave's own stays while the player is in the ward
    Routine ShowPanelByButton();        // with a look at the patients
    void ShowStartedPanelButton();
    void BuySingleButton(bool isRewarded);
    void CloseFailPanel();

    // ---- Goals
    static int RewardCustomerCount(int goal, int patients);
    int RewardOf(int goal) const;
    // The share of the bar that so many cured patients fill.
    static float CalculateFillAmount(int completedTasks, int firstTarget, int secondTarget, int thirdTarget);

    // ---- From the scene
    std::optional<WaveBoard> startPanel, timeIsUpPanel;
    std::optional<FailBoard> failPanel;
    Ref<SceneObject> timerWidget, emergencyButton;
    Ref<UiRect> LotteryFillWeapon, LotteryFillWeaponTutorial;  // the hunt's: they make room for the boards
    std::array<Ref<SceneObject>, 4> columns;                   // of buttons at the edges of the screen

    void OnCreated() override;
    void OnStarted() override;
    void Describe(Report& report) const override;

private:
    float fillPercent() const;
    void SetGoals(const WaveGoals& goals) const;
    void MakeRoom(bool isNeeded) const;
    Routine WatchWave() const;
    Routine WatchFromInside() const;
    Routine OpenFailPanelCR();
    void HideFailPanel();
    Routine TimeIsUpPanelOpenAnim();
    void RewardRW();
    Routine RewardRWCR();
    Routine SuccessStarParticle();
    Routine GiveKeptStar();
    void GiveStar();

    bool ReachGoal(int goal);  // false: it was reached before
    void Promise(int value);
    Routine TotalReward(double afterSeconds);

    int currentWaveCustomerCount = 0;
    int lastReward = -1;  // the highest goal that was reached
    bool isFirstWave = false;
    bool isTimerWanted = false;
    int prize = 0;  // promised, and not laid out yet
    WholeScreen screen;
};
