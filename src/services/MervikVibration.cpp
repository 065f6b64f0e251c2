/*
 * Turns moments of the game into vibration, either as a haptic type or as a buzz of a given
 * length. Every static call goes through Feel or Buzz, and both ask MayVibrate first, so a new one
 * should take the same way to respect the block.
 */
#include "services/MervikVibration.h"

#include "engine/Report.h"
#include "engine/Store.h"
#include "sdk/MMVibrationManager.h"
#include "sdk/ToolManager.h"

using Fendrel::Tremora::HapticTypes;

namespace {
bool MayVibrate() { return MervikVibration::Instance() && !MervikVibration::Instance()->vibrationBlocked; }

void Feel(HapticTypes type) {
    if (MayVibrate()) Fendrel::Tremora::MMVibrationManager::Haptic(type);
}
// For lengths that the haptic types don't offer; it takes another road to the phone than Feel.
void Buzz(int milliseconds) {
    if (MayVibrate()) Qz::ToolManager::ShockPhoneTime(milliseconds);
}
}  // namespace

// Weak phones ask for peace at first; the player's own switch counts from half a second later.
void MervikVibration::OnStarted() {
    // Only ever sets the block. With another value, or none, the flag stays as it is.
    if (Store().GetInt("VibrationBlocked") == 1) vibrationBlocked = true;
}

void MervikVibration::VibrateLight() { Feel(HapticTypes::LightImpact); }
void MervikVibration::VibrateMedium() { Feel(HapticTypes::MediumImpact); }
void MervikVibration::VibrateSuccess() { Feel(HapticTypes::Success); }
void MervikVibration::VibrateFailure() { Feel(HapticTypes::Failure); }
void MervikVibration::VibrateSelection() { Feel(HapticTypes::Selection); }
void MervikVibration::VibrateSoft() { Feel(HapticTypes::SoftImpact); }
void MervikVibration::MoneyCollectFirst() { Buzz(61); }
void MervikVibration::MoneyCollectSecond() { Buzz(45); }
void MervikVibration::DoctorWorks() { Buzz(55); }
void MervikVibration::NurseWorks() { Buzz(60); }
void MervikVibration::ReceptionAction() { Buzz(45); }
void MervikVibration::StarMeter() { Buzz(20); }
// Level 2 buzzes for 60, level 1 for 51 and every other level for 40 milliseconds.
void MervikVibration::DoorInteraction(int doorLevel) { Buzz(doorLevel == 2 ? 60 : doorLevel == 1 ? 51 : 40); }
void MervikVibration::UpgradingStaff() { Buzz(18); }
void MervikVibration::UnlockingStaff() { Buzz(21); }
// The time passed in has no influence: it is 70 milliseconds in any case.
void MervikVibration::UpgradingRoom(float) { Buzz(70); }
void MervikVibration::MoneySpend() { Buzz(37); }

void MervikVibration::Describe(Report& report) const {
    report("vibrationBlocked", vibrationBlocked)("felt", Haptics::Get().CallCount());
}
