// Where the thing that a patient wants is handed over.
#pragma once
#include "mechanics/guests/SideMissionDropPointBase.h"

class SideMissionDropPoint final : public SideMissionDropPointBase {};
