// A small hint that shows what a patient is waiting for.
#pragma once
#include "engine/SceneObject.h"

class SideMissionIndicator : public Component {
public:
    Ref<SceneObject> hand;

    void ShowCurrentSideMission();
};
