#include "engine/drawing/CameraBrain.h"

#include "engine/Clock.h"
#include "engine/interface/Canvas.h"
#include "engine/interface/Screen.h"

float CameraBrain::BlendCurve(float share) {
    share = glm::clamp(share, 0.0f, 1.0f);
    return share * share * (3 - 2 * share);
}

bool CameraBrain::IsBlending() const { return Clock::Get().GameSeconds() - blendStart < blendLength; }

void CameraBrain::Refresh() {
    FollowNewest();
    bool isCovered = cover.by && cover.by->IsShown();
    Canvas::camera = isCovered ? ThroughUsualLens(cover.view) : Picture();
}

void CameraBrain::FollowNewest() {
    VirtualCamera* wanted = VirtualCamera::Newest();
    if (!wanted) return;  // between two cameras the view stays
    if (!(live == wanted)) {
        bool isFirst = !live.Remains();
        blendFrom = pose;
        blendStart = Clock::Get().GameSeconds();
        blendLength = isFirst ? 0 : blendSeconds;
        live = wanted;
    }
    CameraView target = wanted->View();
    pose = target;
    if (IsBlending()) Blend(target);
}

void CameraBrain::Blend(const CameraView& target) {
    float share = BlendCurve(float(Clock::Get().GameSeconds() - blendStart) / blendLength);
    pose.position = glm::mix(blendFrom.position, target.position, share);
    pose.rotation = glm::slerp(blendFrom.rotation, target.rotation, share);
    pose.orthographicSize = glm::mix(blendFrom.orthographicSize, target.orthographicSize, share);
}

Vector3 CameraBrain::Heading() const {
    Vector3 ahead = Flat(pose.Forward());
    return glm::dot(ahead, ahead) > 1e-6f ? glm::normalize(ahead) : kForward;
}

CameraView CameraBrain::Picture() const { return ThroughUsualLens(pose); }

CameraView CameraBrain::ThroughUsualLens(CameraView view) {
    if (!view.orthographic) view.position = 2.0f * view.position - view.FloorPoint();
    view.fieldOfView = UsualLens(Screen::pixels.x / Screen::pixels.y);
    return view;
}

Vector2 CameraBrain::ToView(Vector3 world) const { return ToScreen(Picture(), world).place / Screen::Size(); }
