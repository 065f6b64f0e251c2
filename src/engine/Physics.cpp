#include "engine/Physics.h"

Physics& Physics::Get() {
    static Physics physics;
    return physics;
}
void Physics::Step() {}
void Physics::LayerChanged(SceneObject&) {}
void Physics::Forget() {}

Collider& Collider::AddBox(SceneObject& object, Vector3 size, Vector3 center) {
    auto& collider = object.Add<Collider>();
    collider.size = size, collider.center = center;
    return collider;
}
Collider& Collider::AddSphere(SceneObject& object, float radius, Vector3 center) {
    auto& collider = object.Add<Collider>();
    collider.form = Form::Sphere, collider.radius = radius, collider.center = center;
    return collider;
}
void Collider::OnShown() {}
void Collider::OnHidden() {}
