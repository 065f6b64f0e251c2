// Shows a moment late, when everything around it has found its place.
#pragma once
#include "engine/SceneObject.h"
#include "services/BetterWaitForSeconds.h"

class ScaleAfterTime final : public Component {
public:
    void OnShown() override { Run(Appear()); }

private:
    Routine Appear() {
        Object().SetLocalScale(0);
        co_await BetterWaitForSeconds::Wait(0.05f);
        Object().SetLocalScale(1);
    }
};
