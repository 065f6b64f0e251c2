#include "engine/interface/UiRect.h"

#include "engine/Physics.h"
#include "engine/SceneObject.h"
#include "engine/interface/Canvas.h"

UiRect& UiRect::Anchor(Vector2 low, Vector2 high) {
    anchorLow = low, anchorHigh = high;
    return *this;
}

UiRect& UiRect::Fill(Vector2 margin) {
    Anchor({0, 0}, {1, 1});
    size = margin * -2.0f;
    return *this;
}

UiRect* UiRect::Above() const {
    SceneObject* parent = Object().Parent();
    return parent ? parent->Get<UiRect>() : nullptr;
}

Vector2 UiRect::Size() const {
    if (anchorLow == anchorHigh) return size;
    UiRect* above = Above();
    return above ? above->Size() * (anchorHigh - anchorLow) + size : size;
}

Vector2 UiRect::AnchorPoint() const {
    UiRect* above = Above();
    if (!above) return {0, 0};
    return above->Size() * (glm::mix(anchorLow, anchorHigh, pivot) - above->pivot);
}

void UiRect::Fit() {
    SceneObject* parent = Object().Parent();
    int id = parent ? parent->InstanceId() : 0;
    Vector2 point = AnchorPoint();
    // In a new family it stays where it was put.
    Vector2 way = isFitted && id != parentId ? Vector2(0) : point - anchorPoint;
    if (way != Vector2(0)) Object().SetLocalPosition(Object().LocalPosition() + Vector3(way, 0));
    anchorPoint = point, parentId = id, isFitted = true;
}

Vector2 UiRect::Place() {
    Fit();
    return Vector2(Object().LocalPosition()) - anchorPoint;
}

void UiRect::SetPlace(Vector2 place) {
    Fit();
    Object().SetLocalPosition(Vector3(anchorPoint + place, Object().LocalPosition().z));
}

Vector2 UiRect::ScreenCenter() const {
    const Canvas* canvas = Canvas::Of(Object());
    Vector3 center = Object().ToWorld(Vector3(Center(), 0));
    return canvas ? canvas->ToScreen(center) : Vector2(center);
}

Vector2 UiRect::ScreenSize() const {
    const Canvas* canvas = Canvas::Of(Object());
    if (!canvas) return Size();
    Vector3 scale = Object().Scale() / canvas->Object().Scale();
    return Size() * Vector2(scale) * canvas->ScreenScale();
}

SceneObject& MakeRect(const char* name, SceneObject* parent, Vector2 size, Vector2 place, Vector2 anchor) {
    SceneObject& object = SceneObject::Make(name, parent, Vector3(place, 0));
    object.SetLayer(Layer::Interface);
    UiRect& rect = object.Add<UiRect>();
    rect.Anchor(anchor).size = size;
    rect.Fit();
    return object;
}
