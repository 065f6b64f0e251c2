// A cabin that examines pets. Its room's kind decides what happens inside.
#pragma once
#include "mechanics/CabinBase.h"

class XRayRoomVet;

class XRayCabinVet : public CabinBase {
public:
    OwnRef<XRayRoomVet> parentRoom;
};
