// The view of a room of the medical and the beauty hospital while it is upgraded.
#pragma once
#include "mechanics/rooms/RoomCameraBase.h"

class RoomCamera final : public RoomCameraBase {};
