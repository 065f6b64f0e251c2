// The stork brings the baby of the patient who is giving birth. It flies once each time it is shown, and
// hides itself afterwards.
#pragma once
#include "engine/Tween.h"

class Animator;
class Particles;
class Patient;
class SurgeryPoint;

class MaternityStork final : public Component {
public:
    OwnRef<SceneObject> Stork;
    OwnRef<Animator> StorkAnimator;
    OwnRef<SceneObject> babyPosition;  // the baby hangs there on the way
    OwnRef<Particles> BlowingWingVFX;
    OwnRef<SurgeryPoint> surgeryPoint;

    void OnShown() override;
    void OnHidden() override;
    void OnAfterFrame() override;
    void Describe(Report& report) const override;

private:
    void TakeBaby();
    void LayDown();

    Ref<Patient> currentPatient;
    Ref<SceneObject> Baby;
    Vector3 defaultPos{0};
    Quaternion defaultLocalRot{1, 0, 0, 0};
    bool moveTweenActive = false;  // the baby hangs below the stork
    bool babyTrigger = false;
    Tween flight;
};
