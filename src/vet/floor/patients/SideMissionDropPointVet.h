// Where the player lays down what an owner wishes for.
#pragma once
#include "mechanics/guests/SideMissionDropPointBase.h"

class SideMissionDropPointVet final : public SideMissionDropPointBase {};
