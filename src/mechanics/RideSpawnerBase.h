// Rides that wait on the floor.
#pragma once
#include "engine/Component.h"

class RideSpawnerBase : public Component {
public:
    bool IsRiding() const { return false; }
};
