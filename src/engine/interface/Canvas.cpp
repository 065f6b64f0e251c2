#include "engine/interface/Canvas.h"

#include "engine/Physics.h"
#include "engine/interface/Interface.h"
#include "engine/interface/Screen.h"

namespace {
constexpr float kNearest = 0.1f, kFarthest = 500;  // metres
}

ScreenPoint ToScreen(const CameraView& camera, Vector3 world) {
    Vector2 size = Screen::Size();
    Vector3 eye = Vector3(camera.ToView() * Vector4(world, 1));
    Vector4 seen = camera.ToPicture(size.x / size.y, kNearest, kFarthest) * Vector4(eye, 1);
    if (seen.w <= kNearest * 0.5f) return {};
    Vector2 share = Vector2(seen) / seen.w;
    float halfHeight = camera.orthographic ? camera.orthographicSize
                                           : std::tan(glm::radians(camera.fieldOfView) / 2) * std::abs(eye.z);
    return {{(share.x + 1) / 2 * size.x, (1 - share.y) / 2 * size.y}, size.y / 2 / halfHeight};
}

SightRay RayThrough(const CameraView& camera, Vector2 screen) {
    Vector2 size = Screen::Size();
    Vector2 fromMiddle =
        Vector2(screen.x - size.x / 2, size.y / 2 - screen.y) / (size.y / 2);  // upper edge: 1
    if (camera.orthographic)
        return {camera.position + camera.rotation * Vector3(fromMiddle * camera.orthographicSize, 0),
                camera.Forward()};
    float slope = std::tan(glm::radians(camera.fieldOfView) / 2);
    return {camera.position, glm::normalize(camera.rotation * Vector3(fromMiddle * slope, 1))};
}

Canvas* Canvas::Of(const SceneObject& object) {
    Canvas* outermost = nullptr;
    for (const SceneObject* at = &object; at; at = at->Parent())
        if (Canvas* canvas = at->Get<Canvas>()) outermost = canvas;
    return outermost;
}

Vector2 Canvas::ScreenOrigin() const {
    return isInWorld ? ::ToScreen(camera, Object().Position()).place : Screen::Size() / 2.0f;
}

float Canvas::ScreenScale() const {
    if (!isInWorld) return 1;
    ScreenPoint point = ::ToScreen(camera, Object().Position());
    // A bubble that pops up or away grows and shrinks with what it belongs to.
    float own = std::max(0.0f, Object().Scale().x);
    return point.IsSeen() ? std::max(leastScale, point.unitsPerMetre * metresPerUnit) * own : 0;
}

Vector2 Canvas::ToScreen(Vector3 world) const {
    Vector3 local = Object().ToLocal(world);
    return ScreenOrigin() + Vector2(local.x, -local.y) * ScreenScale();
}

Vector3 Canvas::FromScreen(Vector2 screen) const {
    Vector2 way = (screen - ScreenOrigin()) / std::max(1e-6f, ScreenScale());
    return Object().ToWorld({way.x, -way.y, 0});
}

void Canvas::Arrange() {
    if (!isInWorld) Rect().size = Screen::Size();
}

void Canvas::OnShown() { Interface::Add(*this); }
void Canvas::OnHidden() { Interface::Remove(*this); }

void SafeArea::Arrange() {
    Vector4 lost = Screen::UnsafeUnits();
    Rect().Anchor({0, 0}, {1, 1}).size = {-(lost.x + lost.z), -(lost.y + lost.w)};
    Rect().SetPlace(Vector2(lost.x - lost.z, lost.w - lost.y) / 2.0f);
}

SceneObject& MakeCanvas(const char* name, int order, SceneObject* parent) {
    SceneObject& object = MakeRect(name, parent, Screen::Size());
    object.Add<Canvas>().order = order;
    SceneObject& safe = MakeRect("Safe area", &object, {0, 0});
    safe.Add<SafeArea>().Arrange();
    return safe;
}

SceneObject& MakeWorldCanvas(const char* name, SceneObject* parent, Vector3 localPosition) {
    SceneObject& object = SceneObject::Make(name, parent, localPosition);
    object.SetLayer(Layer::Interface);
    object.Add<UiRect>().size = {0, 0};
    object.Add<Canvas>().isInWorld = true;
    return object;
}
