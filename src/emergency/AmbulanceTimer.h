// The time until the next emergency wave.
#pragma once
#include "engine/Component.h"

class AmbulanceTimer : public Component, public Single<AmbulanceTimer> {
public:
    bool timerActive = false;

    void OnCreated() override { BecomeInstance(); }
};
