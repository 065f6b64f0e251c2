// Looks after young mothers, while their babies sleep in the room's incubator.
#pragma once
#include "engine/Math.h"
#include "mechanics/rooms/CabinMachine.h"

class Particles;

class MaternityRobot final : public CabinMachine {
public:
    OwnRef<SceneObject> babyLeavePoint;  // in the incubator
    OwnRef<SceneObject> maternityRobot, maternityRobotForearm;
    OwnRef<Particles> maternityVFX;
    OwnRef<SceneObject> maternityScreen;  // its curve is drawn while the robot works

    void CallIn(PatientBase& patient) override;
    Routine Examine(Ref<PatientBase> patient) override;
    void LetGo(PatientBase& patient) override;
    void TidyUp() override;

private:
    void OpenCover();
    void MoveArm();

    Ref<SceneObject> baby;
    Ref<SceneObject> arms;  // where it was taken from
    Vector3 placeInArms{0};
    Quaternion turnInArms{1, 0, 0, 0};
};
