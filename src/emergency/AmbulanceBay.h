// Where ambulances stop: a barrier that opens for them, and their place behind it.
#pragma once
#include "engine/Component.h"
#include "engine/SceneObject.h"

// Comes from the pool "Ambulance".
class EmergencyAmbulance final : public Component {
public:
    OwnRef<SceneObject> rightDoor, leftDoor;
    OwnRef<SceneObject> patientExit;

    void OpenDoors() const { Turn(120); }
    void CloseDoors() const { Turn(0); }

private:
    void Turn(float degrees) const;
};

inline constexpr double kBarrierSeconds = 0.25;
void Lift(SceneObject& barrier, bool isOpen);

class AmbulanceBay final : public Component {
public:
    Ref<SceneObject> barrier, ambulanceSpawnPoint, ambulanceWaitPoint;

    Routine SpawnAmbulance(Ref<SceneObject> passenger);  // until its doors are open; a passenger rides along
    Routine ExitAnimation();
    Vector3 PatientExit() const;

private:
    Ref<EmergencyAmbulance> ambulance;
};
