#include "core/MervikVibration.h"

#include "engine/Report.h"
#include "engine/Store.h"
#include "engine/sound/Haptics.h"

namespace {
bool MayVibrate() { return MervikVibration::Instance() && !MervikVibration::Instance()->vibrationBlocked; }

void Feel(HapticPreset preset) {
    if (MayVibrate()) Haptics::Get().Play(preset);
}
void Shake(int milliseconds) {
    if (MayVibrate()) Haptics::Get().Vibrate(milliseconds);
}
}  // namespace

// Weak phones ask for peace at first; the player's own switch counts from half a second later.
void MervikVibration::OnStarted() {
    if (Store().GetInt("VibrationBlocked") == 1) vibrationBlocked = true;
}

void MervikVibration::VibrateLight() { Feel(HapticPreset::LightImpact); }
void MervikVibration::VibrateMedium() { Feel(HapticPreset::MediumImpact); }
void MervikVibration::VibrateSuccess() { Feel(HapticPreset::Success); }
void MervikVibration::VibrateFailure() { Feel(HapticPreset::Failure); }
void MervikVibration::VibrateSelection() { Feel(HapticPreset::Selection); }
void MervikVibration::VibrateSoft() { Feel(HapticPreset::SoftImpact); }
void MervikVibration::MoneyCollectFirst() { Shake(61); }
void MervikVibration::MoneyCollectSecond() { Shake(45); }
void MervikVibration::DoctorWorks() { Shake(55); }
void MervikVibration::NurseWorks() { Shake(60); }
void MervikVibration::ReceptionAction() { Shake(45); }
void MervikVibration::StarMeter() { Shake(20); }
void MervikVibration::DoorInteraction(int doorLevel) {
    Shake(doorLevel == 2 ? 60 : doorLevel == 1 ? 51 : 40);
}
void MervikVibration::UpgradingStaff() { Shake(18); }
void MervikVibration::UnlockingStaff() { Shake(21); }
void MervikVibration::UpgradingRoom(float) { Shake(70); }
void MervikVibration::MoneySpend() { Shake(37); }

void MervikVibration::Describe(Report& report) const { report("vibrationBlocked", vibrationBlocked); }
