#include "emergency/VacuumbleObject.h"

#include <algorithm>

namespace {
// Takes what is at `from` on its way to `to`: long and thin half-way, tiny at the end.
Matrix4 DrawnTo(Vector3 from, Vector3 to, float share) {
    Vector3 way = to - from;
    if (glm::length(way) < 0.01f) return Matrix4(1);
    Vector3 along = glm::normalize(way);
    float stretch = 1.6f * std::sin(share * glm::pi<float>()), size = 1 - 0.9f * share;
    glm::mat3 shape = (glm::mat3(1) + stretch * glm::outerProduct(along, along)) * size;
    return glm::translate(Matrix4(1), from + way * share) * Matrix4(shape) *
           glm::translate(Matrix4(1), -from);
}
}  // namespace

void VacuumbleObject::OnShown() {
    vacuumTween.Kill();
    strength = 0;
    Drawable::OnShown();
}

void VacuumbleObject::Vacuum(Ref<SceneObject> into, float duration) {
    mouth = into;
    Pull(1, double(duration)).With(Ease::InOutSine).Then([this] { Vanish(); });
}

void VacuumbleObject::StopVacuum() {
    constexpr float kHalfInside = 0.45f;
    if (!vacuumTween.IsAlive()) return;
    if (vacuumTween.ElapsedShare() >= kHalfInside)
        Pull(1, 0.2).With(Ease::Linear).Then([this] { Vanish(); });
    else
        Pull(0, 0.3).With(Ease::Linear);
}

Tween VacuumbleObject::Pull(float to, double seconds) {
    vacuumTween.Kill();
    return vacuumTween = TweenField(*this, strength, to, seconds);
}

void VacuumbleObject::Draw(SceneRenderer& renderer) {
    constexpr float kLate = 0.8f;  // how much later the far end follows
    Matrix4 world = Object().WorldMatrix();
    if (strength <= 0 || !mouth) return renderer.Add(model, world);
    const Model& shown = pulled.parts.empty() ? model : pulled;
    Vector3 to = mouth->Position();
    float longest = 0.01f;
    auto middle = [&world](const Part& part) { return Vector3(world * part.place[3]); };
    for (const Part& part : shown.parts) longest = std::max(longest, glm::distance(middle(part), to));
    for (const Part& part : shown.parts) {
        Vector3 from = middle(part);
        float wait = kLate * glm::distance(from, to) / longest;
        float share = glm::smoothstep(0.0f, 1.0f, strength * (1 + kLate) - wait);
        if (share < 1) renderer.Add(part, DrawnTo(from, to, share) * world);
    }
}
