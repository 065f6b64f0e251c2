// Which of the hospitals this scene is.
#pragma once
#include "engine/Component.h"
#include "engine/StartOrder.h"
#include "mechanics/progress/RunningHospital.h"

// The next start of the game opens the same one again.
class StateManager : public Component, public Single<StateManager> {
public:
    static constexpr int kOrder = StartOrder::HospitalChoice;
    int StateID = kMedicalHospital;

    void OnCreated() override;
};
