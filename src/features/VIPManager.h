// Rich patients of the medical and the beauty hospital. A stretched ambulance brings them.
#pragma once
#include "floor/Patient.h"
#include "mechanics/guests/VipManagerBase.h"
#include "rooms/Room.h"
#include "rooms/RoomManager.h"

class VIPManager final : public VipManagerOf<RoomManager, Room, Patient> {
public:
    Ref<SceneObject> ambulance, ambulanceWaitPoint, ambulanceFinalPoint;
    Ref<SceneObject> ambulanceDoorLeft, ambulanceDoorRight;
    Ref<SceneObject> cameraTarget;  // of the trip at the first visit

    void SetTimes();
    void SendAmbulance() override;
    void OnStarted() override;

protected:
    double SecondsToFirstVisit() const override { return 3; }
    Routine Arrive() override;
    void Dress() override;
    int PrizeOf(int number) const override;
    bool HasGemOption() const override;
    void Taken() override;
    void Announce(SoundEffects event) const override;

private:
    void TurnDoors(float degrees, double seconds) const;
};
