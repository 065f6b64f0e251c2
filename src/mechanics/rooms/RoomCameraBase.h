// The view of a room while the player chooses its new level.
#pragma once
#include "mechanics/rooms/RoomComponent.h"

class RoomCameraBase : public RoomComponent {
public:
    Vector3 roomCameraGapOffset{0};  // added to the usual distance
    Vector3 roomcameraRotation{0};   // degrees; none: the usual view

    void ShowRoomForUpgrade();
};
