#include "emergency/AmbulanceBay.h"

#include "engine/Tween.h"
#include "services/MervikVibration.h"
#include "services/Pool.h"
#include "services/SoundManager.h"

void EmergencyAmbulance::Turn(float degrees) const {
    constexpr double kSeconds = 0.25;
    LocalRotateTo(*leftDoor, FromEuler({0, degrees, 0}), kSeconds);
    LocalRotateTo(*rightDoor, FromEuler({0, -degrees, 0}), kSeconds);
}

void Lift(SceneObject& barrier, bool isOpen) {
    LocalRotateTo(barrier, FromEuler({0, 0, isOpen ? -90.0f : 0.0f}), kBarrierSeconds);
}

Routine AmbulanceBay::SpawnAmbulance(Ref<SceneObject> passenger) {
    constexpr float kBeforePlace = 1;  // metres
    ambulance = Pool::Borrow<EmergencyAmbulance>("Ambulance");
    if (!ambulance) co_return;
    SceneObject& car = ambulance->Object();
    car.SetPosition(ambulanceSpawnPoint->Position());
    car.SetRotation(ambulanceSpawnPoint->Rotation());
    if (passenger) {
        passenger->SetParent(&car);
        LocalMoveTo(*passenger, {}, 0.5);
    }
    SoundManager::Play(SoundEffects::EmergencyBG);
    MervikVibration::VibrateMedium();
    Lift(*barrier, true);
    Vector3 place = ambulanceWaitPoint->Position() - kForward * kBeforePlace;
    co_await MoveTo(car, place, 0.5).With(Ease::Linear);
    co_await Seconds(0.1);
    Lift(*barrier, false);
    co_await Seconds(0.75);
    ambulance->OpenDoors();
    co_await Seconds(0.25);
}

Vector3 AmbulanceBay::PatientExit() const {
    return ambulance ? ambulance->patientExit->Position() : ambulanceWaitPoint->Position();
}

// All the way to the street: it must not vanish before the player's eyes.
Routine AmbulanceBay::ExitAnimation() {
    if (!ambulance) co_return;
    co_await Seconds(1.5);
    ambulance->CloseDoors();
    Lift(*barrier, true);
    co_await MoveTo(ambulance->Object(), ambulanceSpawnPoint->Position(), 3).With(Ease::InQuad);
    Lift(*barrier, false);
    Pool::GiveBack(&ambulance->Object());
    ambulance = nullptr;
}
