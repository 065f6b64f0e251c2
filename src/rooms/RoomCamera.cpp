#include "rooms/RoomCamera.h"

#include "economy/RoomUpgradePanel.h"
#include "mechanics/CameraDirector.h"

namespace {
constexpr Vector3 kUsualGap{0, 11, -7.77f};  // from the room to the camera
constexpr Vector3 kBesideCards{4.9f, 0, 0};  // puts the room into the middle of what they leave free
}  // namespace

// The trip runs on the director: it has to end well whatever becomes of the room.
void RoomCamera::ShowRoomForUpgrade() {
    if (!Hospital().IsOpen()) return;
    CameraDirector& director = Hospital().Camera();
    Vector3 gap = roomCameraGapOffset + kUsualGap;
    if (RoomUpgradePanel::StandsBesideRoom()) gap += kBesideCards;
    director.ShowRoomUntilUpgradeDone(*room, gap, roomcameraRotation);
}
