// The view of a room for pets while it is upgraded.
#pragma once
#include "mechanics/rooms/RoomCameraBase.h"

using RoomComponentVet = RoomComponent;

class RoomCameraVet final : public RoomCameraBase {};
