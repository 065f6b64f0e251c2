// Where the thing that a patient wishes for is handed over.
#pragma once
#include "engine/Component.h"

class SceneObject;

class SideMissionDropPointBase : public Component {
public:
    int type = 0;  // the mission

    void OnZoneEnter(Collider& other) override;

private:
    void ThrowItemIn(SceneObject& item);
};
