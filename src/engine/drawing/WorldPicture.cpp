#include "engine/drawing/WorldPicture.h"

#include "engine/Physics.h"
#include "engine/World.h"
#include "engine/drawing/CameraBrain.h"
#include "engine/drawing/Drawable.h"

namespace {

void AddZones(SceneRenderer& renderer) {
    constexpr Color kWall = Color::Hex(0xFF5A4A), kZone = Color::Hex(0x2F7BFF), kBody = Color::Hex(0x18B368);
    for (const Collider* collider : World::Get().FindAll<Collider>()) {
        if (!collider->IsOn()) continue;
        Vector3 half = collider->size * 0.5f;
        if (collider->form != Collider::Form::Box) half = Vector3(collider->radius);
        if (collider->form == Collider::Form::Capsule) half.y = collider->height * 0.5f;
        renderer.AddWireBox({collider->center - half, collider->center + half},
                            collider->Object().WorldMatrix(),
                            collider->isSolid  ? kWall
                            : collider->isBody ? kBody
                                               : kZone);
    }
}

}  // namespace

void DrawWorld(SceneRenderer& renderer, int width, int height, bool withZones) {
    CameraView view;
    if (CameraBrain* brain = CameraBrain::Instance()) {
        brain->SetScreenSize({width, height});
        view = brain->Picture();
    }
    renderer.Begin(view, width, height);
    for (Drawable* thing : Drawable::AllShown()) thing->Draw(renderer);
    if (withZones) AddZones(renderer);
    renderer.Finish();
}
