// Gates close a corridor until its department is bought.
#pragma once
#include "engine/SceneObject.h"

struct GatePlan {
    int stage;
    Vector3 place;
    float width;
};

enum class GateLook {
    Booms,  // striped, with a padlock that has to come off first
    Glass,  // two leaves that open by themselves, for the beauty hospital
};

// The stage gets a `HospitalDoor` that knows all of it but the department behind.
void AddGate(SceneObject& stage, const GatePlan& gate, GateLook look = GateLook::Booms);
