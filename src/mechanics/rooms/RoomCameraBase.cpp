#include "mechanics/rooms/RoomCameraBase.h"

#include "engine/interface/Screen.h"
#include "mechanics/screen/CameraDirector.h"

Vector3 RoomCameraBase::BesideCards(Vector3 gap) {
    // On a wide screen the cards stand at the right, and the room has the rest.
    constexpr float kAside = 0.445f;  // of the camera's height
    if (!Screen::IsPortrait()) gap.x += kAside * gap.y;
    return gap;
}

// The trip runs on the director: it has to end well whatever becomes of the room.
void RoomCameraBase::ShowRoomForUpgrade() {
    if (!Hospital().IsOpen()) return;
    CameraDirector& director = Hospital().Camera();
    director.ShowRoomUntilUpgradeDone(*room, BesideCards(roomCameraGapOffset + kOverviewGap),
                                      roomcameraRotation);
}
