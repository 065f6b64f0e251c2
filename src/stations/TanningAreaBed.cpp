#include "stations/TanningAreaBed.h"

#include "engine/Animator.h"
#include "features/CharacterManager.h"
#include "floor/Patient.h"
#include "floor/PlayerMovement.h"

namespace {
void ShowPlayerCleaning(Worker who, bool cleans) {
    auto* player = who == Worker::Player ? PlayerMovement::Instance() : nullptr;
    if (player) player->cleanAnimation(cleans);
}

void Tan(Patient& patient) {
    constexpr double kBrowning = 1;
    patient.BodyHairActive(false);
    TweenValue(patient, patient.Look().body.tan, 1.0f, kBrowning,
               [&patient](float tan) { patient.Look().body.tan = tan; });
}
}  // namespace

// ---- A guest

Routine TanningAreaBed::Serve(Ref<PatientBase> patient) {
    patient->animator->Fire("goSleep");
    co_await HopTo(*patient, *patientBedPoint);
    patient->ReturnObject();
    co_await Seconds(1.25);
    bedAnimator->Fire("operation");
    co_await Seconds(1);
    Tan(static_cast<Patient&>(*patient));
    co_await Seconds(2);
    patient->animator->Fire("wakeUp");
    co_await Seconds(0.5);
    HopTo(*patient, *patientWaitPoint);
    co_await Seconds(0.5);
    BecomeDirty();
}

Tween TanningAreaBed::HopTo(PatientBase& patient, const SceneObject& place) {
    RotateTo(patient.Object(), place.Rotation(), 0.25);
    return JumpTo(patient.Object(), place.Position(), 1, 1, 0.25).With(Ease::Linear);
}

Routine TanningAreaBed::SayGoodbye(Ref<PatientBase>) { co_await Seconds(0.25); }

Routine TanningAreaBed::SendHome(PatientBase& patient) {
    return static_cast<Patient&>(patient).SendToExit(true);
}

// ---- Cleaning

float TanningAreaBed::PlayerSeconds() const {
    constexpr float kOfTheFirstCharacter = 3;
    auto* characters = CharacterManager::Instance();
    return characters ? characters->currentCharacterTreatmentSpeed : kOfTheFirstCharacter;
}

void TanningAreaBed::ShowClean() { bedAnimator->SetFlag("clean", clean); }

void TanningAreaBed::Began(Worker who) { ShowPlayerCleaning(who, true); }
void TanningAreaBed::Paused(Worker who) { ShowPlayerCleaning(who, false); }
void TanningAreaBed::Finished(Worker who) {
    ShowPlayerCleaning(who, false);
    ServiceSpot::Finished(who);
}
