// The ambulance bay and its waves of patients.
#pragma once
#include "engine/Component.h"

class EmergencyArea : public Component, public Single<EmergencyArea> {
public:
    bool waveActive = false, inAmbulanceArea = false, blocked = false;

    void OnCreated() override { BecomeInstance(); }
    void UIAnimatorActive(bool open) {}
    Routine OpenHelperUpgrades(bool active, float delay) { return {}; }
    void OpenEmergency() {}
};
