// The view of a room of the medical and the beauty hospital while it is upgraded.
#pragma once
#include "mechanics/RoomCameraBase.h"

class RoomCamera final : public RoomCameraBase {};
