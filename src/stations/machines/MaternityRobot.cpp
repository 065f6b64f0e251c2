#include "stations/machines/MaternityRobot.h"

#include "engine/Parts.h"
#include "engine/Tween.h"
#include "engine/drawing/Particles.h"
#include "floor/Patient.h"
#include "stations/XRayRoom.h"

namespace {
constexpr double kHandOver = 0.5;

void Glide(SceneObject& baby, Vector3 place, Quaternion turn) {
    LocalMoveTo(baby, place, kHandOver).With(Ease::Linear);
    LocalRotateTo(baby, turn, kHandOver).With(Ease::Linear);
}
}  // namespace

void MaternityRobot::CallIn(PatientBase& patient) {
    OpenCover();
    auto* mother = patient.As<Patient>();
    baby = mother && IsShown(mother->baby) ? mother->baby : nullptr;
    if (!baby) return;  // still on the way
    arms = baby->Parent();
    placeInArms = baby->LocalPosition();
    turnInArms = baby->LocalRotation();
    baby->SetParent(babyLeavePoint.Get());
    Glide(*baby, Vector3(0), {1, 0, 0, 0});
}

Routine MaternityRobot::Examine(Ref<PatientBase>) {
    maternityVFX->Play();
    ScaleTo(*maternityScreen, Vector3(1), 0.3).With(Ease::Linear);
    MoveArm();
    co_await Seconds(2);
    maternityVFX->Stop();
    ScaleTo(*maternityScreen, Vector3(0, 1, 1), 0.3).With(Ease::Linear);
}

void MaternityRobot::MoveArm() {
    constexpr double kTurn = 0.25;
    constexpr float kReach = 0.185f;
    Quaternion down = FromEuler({0, 0, 0}), aside = FromEuler({0, 90, 0});
    Sequence(*this)
        .Append(LocalRotateTo(*maternityRobotForearm, down, kTurn))
        .Append(LocalMoveTo(*maternityRobot, Axis::Z, kReach, 1)
                    .With(Ease::Linear)
                    .Loops(2, LoopKind::BackAndForth))
        .Wait(0.5)
        .Append(LocalRotateTo(*maternityRobotForearm, aside, kTurn));
}

void MaternityRobot::LetGo(PatientBase&) {
    OpenCover();
    if (!baby || !arms) return;
    baby->SetParent(arms.Get());
    Glide(*baby, placeInArms, turnInArms);
    baby = nullptr;
}

// A mother who was sent away half-way leaves no baby behind: the body it belongs to will be needed again.
void MaternityRobot::TidyUp() {
    CabinMachine::TidyUp();
    if (!baby || !arms) return;
    KillTweens(*baby);
    baby->SetParent(arms.Get());
    baby->SetLocalPosition(placeInArms);
    baby->SetLocalRotation(turnInArms);
    baby->Hide();
    baby = nullptr;
}

void MaternityRobot::OpenCover() {
    if (auto* room = Object().GetInParents<XRayRoom>()) room->OpenIncubatorCover();
}
