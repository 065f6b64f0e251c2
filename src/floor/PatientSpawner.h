// The older kind of line in the medical and the beauty hospital.
#pragma once
#include "floor/Patient.h"
#include "mechanics/guests/KindLine.h"
#include "rooms/Room.h"
#include "rooms/RoomManager.h"

class PatientSpawner final : public KindLineOf<RoomManager, Room, Patient> {
protected:
    const LineSettings& Settings() const override;
    PatientBase* Welcome() override;
    float TurnsOf(int places) const override { return places == 3 ? 2.7f : float(places); }
    double RingSeconds(int places) const override { return TakingSeconds() * places / TurnsOf(places); }
    void Pay(Vector3 position, int fee) override { SpawnMoney(position, fee); }
};
