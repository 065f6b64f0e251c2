#include "mechanics/rooms/TaskFillPolish.h"

#include "engine/Report.h"
#include "services/ExtensionMethods.h"
#include "services/ParticleManager.h"

void TaskFillPolish::Cache() {
    if (cached) return;
    cached = true;
    if (transformToAnimate) iniScaleTransformToAnimate = transformToAnimate->LocalScale().x;
    parent = Object().Parent();
    if (needsDisable) Object().Hide();
}

void TaskFillPolish::TaskAppear() {
    Cache();
    isOnTask = true;
    if (needsDisable) Object().Show();
    Object().SetParent(nullptr);
    if (reception || !transformToAnimate) return;
    transformToAnimate->SetLocalScale(0);
    ScaleBody(iniScaleTransformToAnimate, growDuration, Ease::OutBack, growOvershoot);
}

void TaskFillPolish::TaskComplete() {
    if (particleSpawnTransform && !completeParticleSystem.empty())
        ParticleManager::GetChildParticle(completeParticleSystem, *particleSpawnTransform, 2);
    scaleTween.Kill();
    if (reception || !transformToAnimate) return;
    ScaleBody(0, shrinkDuration, Ease::InBack, shrinkOvershoot);
    scaleTween.Then([this] {
        constexpr double kRest = 0.5;
        CallLaterReal(kRest, [this] { GoIdle(); });
    });
}

void TaskFillPolish::ReturnToParent() {
    if (!parent) return;
    scaleTween.Kill();
    Object().SetParent(parent.Get());
}

void TaskFillPolish::TakeIn() {
    CancelCalls();
    scaleTween.Kill();
    GoIdle();
}

void TaskFillPolish::ScaleBody(float to, float seconds, Ease ease, float overshoot) {
    CancelCalls();  // new work may come while the bubble still says goodbye to the last
    scaleTween.Kill();
    scaleTween = ScaleTo(*transformToAnimate, to, seconds).With(ease, overshoot);
}

void TaskFillPolish::GoIdle() {
    if (needsDisable) Object().Hide();
    if (parent) Object().SetParent(parent.Get());
    if (fillImage) ExtensionMethods::SetFillAmount(*fillImage, 0);
    isOnTask = false;
}

void TaskFillPolish::Describe(Report& report) const { report("isOnTask", isOnTask); }
