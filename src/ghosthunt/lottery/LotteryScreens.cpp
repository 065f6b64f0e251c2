#include "ghosthunt/lottery/LotteryScreens.h"

#include "engine/Routine.h"

void LotteryScreens::OpenPanel() {}
void LotteryScreens::OpenPanelVoid() {}
void LotteryScreens::ClosePanel() {}
void LotteryScreens::OpenInfoPanel() {}
void LotteryScreens::CloseInfoPanel() {}
Routine LotteryScreens::LotteryTutorial() { co_return; }

void LotteryScreens::HuntingPopUpButton() {}
Routine LotteryScreens::OpenHuntingSetPopUp(float, bool) { co_return; }
void LotteryScreens::ClosePanelHuntingSetPopUp() {}
Routine LotteryScreens::OpenHauntedHospitalPopUp() { co_return; }
void LotteryScreens::ClosePanelHauntedHospitalPopUp() {}

Routine LotteryScreens::BoosterReward(int, Ref<SceneObject>, bool, bool) { co_return; }
Routine LotteryScreens::TipHelperReward(Ref<SceneObject>, bool, bool) { co_return; }
Routine LotteryScreens::TipHelperAndBoosterReward(bool) { co_return; }

void LotteryScreens::SetButtonsSufficient() {}
void LotteryScreens::Notification(bool) {}

std::string LotteryScreens::ConvertToKFormat(int number) { return std::to_string(number); }
std::string LotteryScreens::ConvertToMinutes(int totalSeconds) {
    return std::to_string(totalSeconds / 60) + "m";
}
