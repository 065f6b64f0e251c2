#include "stations/machines/MindReader.h"

#include "engine/Tween.h"
#include "engine/drawing/Particles.h"
#include "floor/Patient.h"

Routine MindReader::Examine(Ref<PatientBase> patient) {
    constexpr float kRaised = -40;
    TurnHood(0).Then([this] { PsychologyVFX->Play(); });
    co_await Seconds(0.5);
    if (auto* person = patient->As<Patient>()) person->Electric();
    co_await Seconds(1);
    PsychologyVFX->Stop();
    TurnHood(kRaised);
    co_await Seconds(0.5);
}

Tween MindReader::TurnHood(float degrees) {
    return LocalRotateTo(*PsychologyHeadPart, FromEuler({degrees, 0, 0}), 0.5).With(Ease::Linear);
}
