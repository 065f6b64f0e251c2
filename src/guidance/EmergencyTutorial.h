// The first emergency wave is a lesson: one kit after the other, each to the first bed.
#pragma once
#include "engine/Component.h"

class EmergencyTutorial final : public Component, public Single<EmergencyTutorial> {
public:
    bool emergencyTutorialActive = false;      // others hold back meanwhile
    bool emergencyFirstPatientHealed = false;  // the right kit has reached somebody

    // Begins when the wave has shown itself. It starts the wave's time.
    Routine Begin();

    // ---- Told by the ward
    void WaveWon();
    void WaveLost();

    void OnCreated() override { BecomeInstance(); }
};
