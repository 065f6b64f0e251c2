#include "rooms/RoomCamera.h"

void RoomCamera::ShowRoomForUpgrade() {}
