// Effects around a patient at certain moments of a treatment: candles, sweat, a balloon that flies away.
// The clips of the patients' animator call these operations by name.
#pragma once
#include <vector>

#include "engine/Component.h"
#include "engine/SceneObject.h"
#include "engine/Tween.h"

class Figure;
class ModelView;
class Particles;

class PatientAnimatonsTrigger final : public Component {
public:
    OwnRef<Figure> figure;

    void TidyUp();  // whatever a clip has left open

    // ---- Psychiatry
    std::vector<OwnRef<SceneObject>> candlesPsychiatry;
    OwnRef<Particles> PsychiatrySweatVFX, meditationVFX, baloonVFX;
    void OpenCandles();
    void CloseCandles();
    void MeditationVFXPsychiatry();
    void BaloonPsychiatry();
    void SweatPsychiatry();
    void StopSweatPsychiatry();

    // ---- Bad moments
    OwnRef<Particles> vomitParticle;
    OwnRef<SceneObject> Scretcher;
    bool Shake = true;
    void Vomiting();
    void ShakeScretcher();

    // ---- Breathing test
    OwnRef<SceneObject> pipe;
    void pipeOpen();
    void pipeClose();

    // ---- A balloon is blown up, flies away and is back at its place afterwards
    OwnRef<ModelView> baloon;
    OwnRef<SceneObject> baloonRope;
    Vector3 baloonDefaultPos{0}, baloonDefaultRot{0};
    float duration = 2, rotationDuration = 0.5f, elapsedTime = 0;
    bool isAnimating = false;
    void OpenBalon();
    void BaloonUpp();
    void FlyBaloon();
    void CloseBalon();

    // ---- Stars around the head: built by the room, played while the player treats
    OwnRef<Particles> glowParticle;
    Tween asterixTween;
    void PrimaryAsterixHead();

    void OnShown() override;
    void OnAfterFrame() override;
    void OnCloned() override;

private:
    Routine VomitTwice();

    Vector3 startPosition{0}, targetPosition{0};
    Quaternion startRotation{1, 0, 0, 0};
    Vector3 pipeSize{0}, baloonSize{0};
};
