#include "rooms/RoomCamera.h"

#include "economy/RoomUpgradePanel.h"
#include "mechanics/CameraDirector.h"

namespace {
constexpr Vector3 kUsualGap{0, 11, -7.77f};  // from the room to the camera
}  // namespace

Vector3 RoomCamera::BesideCards(Vector3 gap) {
    constexpr float kAside = 0.445f;  // of the camera's height
    if (RoomUpgradePanel::StandsBesideRoom()) gap.x += kAside * gap.y;
    return gap;
}

// The trip runs on the director: it has to end well whatever becomes of the room.
void RoomCamera::ShowRoomForUpgrade() {
    if (!Hospital().IsOpen()) return;
    CameraDirector& director = Hospital().Camera();
    director.ShowRoomUntilUpgradeDone(*room, BesideCards(roomCameraGapOffset + kUsualGap),
                                      roomcameraRotation);
}
