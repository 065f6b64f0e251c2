// The time that is left of a wave: on the ward's wall, on the board and in the HUD.
#pragma once
#include <vector>

#include "engine/Component.h"

class Label;
class SceneObject;

class AmbulanceTimer final : public Component, public Single<AmbulanceTimer> {
public:
    float currentTimer = 0;    // seconds; keeps its last value
    bool timerActive = false;  // it runs

    void ActiveTimer(float second);
    void Pause();     // while the board opens the wave
    void Continue();  // after it
    void Deactivate();
    void TextUpdate(float time);

    // ---- From the scene
    std::vector<Ref<Label>> timers;  // all that show it
    Ref<SceneObject> hourGlass;

    void OnCreated() override { BecomeInstance(); }
};
