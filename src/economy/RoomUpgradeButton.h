// A card of the room upgrade in the medical and the beauty hospital.
#pragma once
#include "mechanics/RoomChoiceBase.h"

class RoomUpgradeButton final : public RoomChoiceCard {};
