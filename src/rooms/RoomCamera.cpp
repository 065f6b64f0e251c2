#include "rooms/RoomCamera.h"

#include "mechanics/CameraDirector.h"

namespace {
constexpr Vector3 kUsualGap{0, 11, -7.77f};  // from the room to the camera
}

// The trip runs on the director: it has to end well whatever becomes of the room.
void RoomCamera::ShowRoomForUpgrade() {
    if (!Hospital().IsOpen()) return;
    CameraDirector& director = Hospital().Camera();
    director.ShowRoomUntilUpgradeDone(*room, roomCameraGapOffset + kUsualGap, roomcameraRotation);
}
