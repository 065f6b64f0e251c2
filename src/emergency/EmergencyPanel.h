// The board of an emergency wave: its goals, their rewards and the time that is left. When the time is up, it
// offers to save the remaining patients for a video.
#pragma once
#include "engine/Component.h"

class EmergencyPanel final : public Component, public Single<EmergencyPanel> {
public:
    bool panelShow = false;      // a board is on the screen, or about to be
    bool failPanelOpen = false;  // the time of this wave was up

    void SetFillPanel(int patientCount, bool reset);  // `reset`: a new wave
    Routine ShowPanel(int panelIndex);                // 0: the wave; ends when the board has gone
    void SetRewardMoney();                            // somebody was cured: a goal may be reached
    // The player decides; then `EmergencyArea::FailBoardClosed`, or `SuccessfullWave` for a video.
    void OpenFailPanel();
    void ShowTimer(bool open) {}  // in the HUD
    void Reward(bool tutorial);   // pays the highest goal that was reached, once
    // The share of the bar that so many cured patients fill.
    float CalculateFillAmount(int completedTasks, int firstTarget, int secondTarget, int thirdTarget) const;

    void OnCreated() override { BecomeInstance(); }
};
