// Trembles the phone when something happens. One flag blocks it all.
//
//     MervikVibration::VibrateSoft();    // does nothing where no scene vibrates
#pragma once
#include "engine/Component.h"

// Makes itself the instance when it is created, and the static calls reach the flag through that
// instance. They read it anew each time, so a change counts from the next vibration on. Both this
// component's start and the settings switch write the flag, and the later one wins.
class MervikVibration final : public Component, public Single<MervikVibration> {
public:
    bool vibrationBlocked = false;

    static void VibrateLight();
    static void VibrateMedium();
    static void VibrateSuccess();
    static void VibrateFailure();
    static void VibrateSelection();
    static void VibrateSoft();
    static void MoneyCollectFirst();
    static void MoneyCollectSecond();
    static void DoctorWorks();
    static void NurseWorks();
    static void ReceptionAction();
    static void StarMeter();
    static void DoorInteraction(int doorLevel);
    static void UpgradingStaff();
    static void UnlockingStaff();
    static void UpgradingRoom(float time = 0);
    static void MoneySpend();

    void OnCreated() override { BecomeInstance(); }
    void OnStarted() override;
    void Describe(Report& report) const override;
};
