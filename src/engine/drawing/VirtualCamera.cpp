#include "engine/drawing/VirtualCamera.h"

#include <algorithm>

#include "engine/interface/Screen.h"

namespace {

std::vector<VirtualCamera*>& Active() {
    static auto& active = *new std::vector<VirtualCamera*>;  // outlives the world, which leaves it at its end
    return active;
}

}  // namespace

VirtualCamera* VirtualCamera::Newest() { return Active().empty() ? nullptr : Active().back(); }

void VirtualCamera::OnShown() {
    Active().push_back(this);
    Follow();
}

void VirtualCamera::OnHidden() { std::erase(Active(), this); }

void VirtualCamera::Follow() {
    SceneObject& own = Object();
    if (follow) {
        constexpr Vector3 kBehind{0, 11, -7.77f};
        Vector3 aside = own.Rotation() * Vector3(shoulderOffset, 0, kRestDistance - cameraDistance);
        own.SetPosition(follow->Position() + kBehind + aside + kForward * lookAhead);
    }
    if (lookAt) own.LookAt(lookAt->Position());
}

CameraView VirtualCamera::View() const {
    CameraView view;
    view.position = Object().Position();
    view.rotation = Object().Rotation();
    view.orthographic = orthographicSize > 0;
    float aspect = Screen::pixels.x / Screen::pixels.y;
    if (view.orthographic) view.orthographicSize = orthographicSize * std::max(1.0f, leastAspect / aspect);
    return view;
}
