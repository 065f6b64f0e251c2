// A cabin that examines pets. Its room's kind decides what happens inside.
#pragma once
#include "mechanics/rooms/CabinBase.h"

class PatientVet;
class XRayRoomVet;

class XRayCabinVet final : public CabinBase {
public:
    OwnRef<XRayRoomVet> parentRoom;
    OwnRef<SceneObject> petPoint;  // where the pet is examined, beside its owner or on them
    const char* petPose = "Lie";

    bool IsMarkWanted() const override { return batteryLife == 0; }

    // Onto the room's pile, or owed until the player comes there next. With `calculate` it pays nothing.
    void OfflineEarningSpawnMoney(std::string_view value, bool calculate);

    void OnStarted() override;

protected:
    CabinRoomBase& Room() const override;
    Routine Examine(Ref<PatientBase> patient) override;
    Routine SeeOff(Ref<PatientBase> patient) override;
    void Dress(PatientBase& patient) override;
    SceneObject* CheckPointFor(const PatientBase& patient) const override;
};
