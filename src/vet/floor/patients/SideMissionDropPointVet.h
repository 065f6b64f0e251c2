// Where the player lays down what an owner wishes for.
#pragma once
#include "mechanics/SideMissionDropPointBase.h"

class SideMissionDropPointVet final : public SideMissionDropPointBase {};
