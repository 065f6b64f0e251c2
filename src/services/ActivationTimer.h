// Whether the player is greeted with the daily login.
#pragma once
#include "engine/Component.h"
#include "engine/SceneObject.h"

// From a day after the very first start on, every start opens it. It lives through the whole run.
class ActivationTimer : public Component, public Single<ActivationTimer> {
public:
    Ref<SceneObject> DailyLogin;

    void SetDailyLoginCanvas();

    void OnCreated() override;
    void OnStarted() override;

private:
    bool CheckLogin() const;
    void KeepFirstStart() const;
};
