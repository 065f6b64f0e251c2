#include "mechanics/staff/HelperWelcome.h"

#include "engine/Log.h"
#include "mechanics/money/PayStation.h"
#include "mechanics/screen/CameraDirector.h"
#include "mechanics/staff/NPCBase.h"

void HelperWelcome::OnStarted() {
    if (!helper) helper = FindHelper();
    if (!helper) Log::Error("HATA");
    firstHelperOwnership->OnBought.Add(this, [this] { OnBoughtOwnership(); });
}

NPCBase* HelperWelcome::FindHelper() const {
    for (int place : {1, 0}) {
        SceneObject* bought = Object().Child(place);
        SceneObject* figure = bought ? bought->Child(0) : nullptr;
        if (NPCBase* found = figure ? figure->Get<NPCBase>() : nullptr) return found;
    }
    return nullptr;
}

Routine HelperWelcome::Welcome() {
    constexpr float kQuicker = 2.5f;
    constexpr Vector3 kHelperGap{0, 9.54f, -7};
    if (!helper) co_return;
    CameraDirector& camera = Hospital().Camera();
    Ref<SceneObject> body = helper->Object().Child(0);
    Vector3 size = body ? body->LocalScale() : Vector3(1);
    if (body) body->SetLocalScale(0);
    float usualBlend = camera.BlendSeconds();
    camera.ChangeBlendTime(usualBlend / kQuicker);

    Trip trip{.target = helper->Object(), .gap = kHelperGap, .duration = 1, .doFollow = true};
    if (extraShow)
        trip.extraShowPoints.push_back([&camera, target = extraShow] {
            return camera.ExtraShowPoint({.target = target, .scaleTarget = target, .duration = 1});
        });
    camera.ShowPoint(std::move(trip));
    co_await Seconds(0.7 * camera.BlendSeconds());
    if (body) body->SetLocalScale(size);
    co_await Seconds(0.1);
    if (helper) Celebrate();
    camera.ChangeBlendTime(usualBlend);
}
