#include "engine/drawing/CameraBrain.h"

#include <cmath>

#include "engine/Clock.h"

float CameraBrain::BlendCurve(float share) {
    share = glm::clamp(share, 0.0f, 1.0f);
    return share * share * (3 - 2 * share);
}

bool CameraBrain::IsBlending() const { return Clock::Get().GameSeconds() - blendStart < blendLength; }

void CameraBrain::Refresh() {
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
    if (!IsBlending()) return void(pose = target);

    float share = BlendCurve(float(Clock::Get().GameSeconds() - blendStart) / blendLength);
    pose = target;
    pose.position = glm::mix(blendFrom.position, target.position, share);
    pose.rotation = glm::slerp(blendFrom.rotation, target.rotation, share);
    pose.orthographicSize = glm::mix(blendFrom.orthographicSize, target.orthographicSize, share);
}

Vector3 CameraBrain::Heading() const {
    Vector3 ahead = Flat(pose.Forward());
    return glm::dot(ahead, ahead) > 1e-6f ? glm::normalize(ahead) : kForward;
}

CameraView CameraBrain::Picture() const {
    CameraView picture = pose;
    picture.fieldOfView = UsualLens(screenSize.x / screenSize.y);
    if (!pose.orthographic) picture.position = 2.0f * pose.position - pose.FloorPoint();
    return picture;
}

Vector3 CameraBrain::ToScreen(Vector3 world) const {
    CameraView picture = Picture();
    Vector4 seen = picture.ToView() * Vector4(world, 1);
    Vector4 flat = picture.ToPicture(screenSize.x / screenSize.y, 0.1f, 1000) * seen;
    float scale = 0.5f / std::max(std::abs(flat.w), 1e-4f);
    return {(0.5f + flat.x * scale) * screenSize.x, (0.5f - flat.y * scale) * screenSize.y, seen.z};
}

Vector2 CameraBrain::ToView(Vector3 world) const {
    Vector3 screen = ToScreen(world);
    return {screen.x / screenSize.x, 1 - screen.y / screenSize.y};
}

CameraBrain::Ray CameraBrain::RayThrough(Vector2 screen) const {
    CameraView picture = Picture();
    float aspect = screenSize.x / screenSize.y;
    Vector2 aside(screen.x / screenSize.x * 2 - 1, 1 - screen.y / screenSize.y * 2);
    aside.x *= aspect;
    if (picture.orthographic) {
        Vector3 offset = picture.rotation * Vector3(aside * picture.orthographicSize, 0);
        return {picture.position + offset, picture.Forward()};
    }
    float reach = std::tan(glm::radians(picture.fieldOfView) * 0.5f);
    return {picture.position, glm::normalize(picture.rotation * Vector3(aside * reach, 1))};
}

Vector3 CameraBrain::ToFloor(Vector2 screen, float height) const {
    Ray ray = RayThrough(screen);
    float drop = std::min(ray.direction.y, -0.01f);  // at the horizon it ends far away
    return ray.origin + ray.direction * ((height - ray.origin.y) / drop);
}
