#include "engine/drawing/CameraView.h"

Vector3 CameraView::FloorPoint() const {
    constexpr float kLongestSight = 60;
    Vector3 sight = Forward();
    float distance = sight.y < -0.01f ? -position.y / sight.y : kLongestSight;
    return position + sight * glm::clamp(distance, 1.0f, kLongestSight);
}

Matrix4 CameraView::ToView() const {
    return glm::mat4_cast(glm::conjugate(rotation)) * glm::translate(Matrix4(1), -position);
}

Matrix4 CameraView::ToPicture(float aspect, float nearest, float farthest) const {
    if (!orthographic) return glm::perspectiveLH(glm::radians(fieldOfView), aspect, nearest, farthest);
    float up = orthographicSize, side = up * aspect;
    return glm::orthoLH(-side, side, -up, up, nearest, farthest);
}

float UsualLens(float aspect) { return aspect < 1 ? 34.0f : 24.0f; }
