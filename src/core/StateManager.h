// Which of the hospitals this scene is.
#pragma once
#include "engine/Component.h"
#include "mechanics/RunningHospital.h"

// The next start of the game opens the same one again.
class StateManager : public Component, public Single<StateManager> {
public:
    static constexpr int kOrder = -950;
    int StateID = kMedicalHospital;

    void OnCreated() override;
};
