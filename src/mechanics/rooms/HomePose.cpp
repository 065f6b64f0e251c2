#include "mechanics/rooms/HomePose.h"

#include "engine/Tween.h"
#include "engine/drawing/ModelView.h"
#include "engine/drawing/Particles.h"

void HomePose::Remember(SceneObject& root) {
    root.ForEach([this](SceneObject& object) {
        auto* view = object.Get<ModelView>();
        parts.push_back({object, object.LocalPosition(), object.LocalScale(), object.LocalRotation(),
                         object.IsActiveSelf(), view, view ? view->BlendShape(0) : 0,
                         view ? view->tint : Color()});
        return true;
    });
}

void HomePose::Return() const {
    for (const Part& part : parts)
        if (part.object) part.Return();
}

void HomePose::Part::Return() const {
    constexpr double kWay = 0.3;
    SceneObject& thing = *object;
    KillTweens(thing);
    if (auto* effect = thing.Get<Particles>()) effect->Stop();
    if (thing.IsActiveSelf() && !isActive) {
        thing.SetLocalScale(scale);
        PopOut(thing, kWay);
    } else if (thing.LocalScale() != scale) {
        ScaleTo(thing, scale, kWay);
    }
    if (thing.LocalPosition() != place) LocalMoveTo(thing, place, kWay);
    if (thing.LocalRotation() != turn) LocalRotateTo(thing, turn, kWay);
    if (!view) return;
    KillTweens(*view);
    view->tint = tint;
    if (view->BlendShape(0) != bend)
        TweenValue(*view, view->BlendShape(0), bend, kWay,
                   [&shape = *view](float now) { shape.SetBlendShape(0, now); });
}
