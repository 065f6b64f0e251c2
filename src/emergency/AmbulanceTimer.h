// The time that is left of a wave: on the ward's wall, on the board and in the HUD. Towards its end monitors
// blink, the hourglass trembles and the phone beats once a second.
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
    void Deactivate();
    void TextUpdate(float time);

    static constexpr float kUsualSize = 1.142455f;  // of the clock that beats

    // ---- From the scene
    int countdownSoundLimit = 10;       // seconds before the end at which it begins to tick
    std::vector<Ref<Label>> timers;     // empty while no time runs
    Ref<Label> PanelUITimer;            // on the board: keeps the time that was left
    Ref<Label> timerTM;                 // beats every five seconds
    Ref<SceneObject> hourGlass, siren;  // they tremble at last

    void OnCreated() override { BecomeInstance(); }
    void Describe(Report& report) const override;

private:
    Routine CountDown();
    void SecondBegins(int second);
    void Beat() const;
    Routine CountDownHaptic();

    RunningRoutine countdown;
    int timerInt = -1;  // the whole second that was told last
};
