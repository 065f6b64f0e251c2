#include "emergency/EmergencyPanel.h"

#include "emergency/EmergencyArea.h"

void EmergencyPanel::SetFillPanel(int patientCount, bool reset) {
    if (reset) failPanelOpen = false;
}

Routine EmergencyPanel::ShowPanel(int panelIndex) { co_await Seconds(0.1); }

void EmergencyPanel::SetRewardMoney() {}

void EmergencyPanel::OpenFailPanel() {
    failPanelOpen = true;
    if (auto* area = EmergencyArea::Instance()) area->FailBoardClosed();
}

void EmergencyPanel::Reward(bool tutorial) {}

float EmergencyPanel::CalculateFillAmount(int completedTasks, int firstTarget, int secondTarget,
                                          int thirdTarget) const {
    return thirdTarget > 0 ? float(completedTasks) / float(thirdTarget) : 0;
}
