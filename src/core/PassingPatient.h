// Crosses the hall when the first hospital opens its doors, so that it isn't empty.
#pragma once
#include "engine/SceneObject.h"

// The camera goes along for a moment. Nobody takes care of this patient, who leaves again.
class PassingPatient final : public Component {
public:
    static void Invite();

    void OnStarted() override { Run(ShowPatient()); }

private:
    Routine ShowPatient();
};
