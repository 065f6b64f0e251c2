#include "guidance/CameraChanger.h"

#include "engine/Physics.h"
#include "engine/drawing/VirtualCamera.h"
#include "mechanics/screen/CameraDirector.h"

void CameraChanger::OnZoneEnter(Collider& other) {
    if (other.Layer() != Layer::Player || std::exchange(isIn, true)) return;
    Change(changeValue, distance);
}

void CameraChanger::OnZoneLeave(Collider& other) {
    if (other.Layer() != Layer::Player || !std::exchange(isIn, false)) return;
    Change(0, VirtualCamera::kRestDistance);
}

void CameraChanger::Change(float aside, float newDistance) const {
    if (changeValue != 0) Hospital().Camera().ChangeCameraToShoulder(aside);
    if (distance != kLeaveAlone) Hospital().Camera().ChangeCameraDistance(newDistance);
}
