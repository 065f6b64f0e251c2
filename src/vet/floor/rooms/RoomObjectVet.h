// A mat, a basket or a puddle in a treatment room for pets.
#pragma once
#include "mechanics/RoomObjectBase.h"

class RoomObjectVet : public RoomObjectBase {};
