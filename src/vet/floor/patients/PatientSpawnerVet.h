// A line of owners whose pets need the same.
#pragma once
#include "mechanics/KindLine.h"

class PatientSpawnerVet final : public KindLine {
public:
    int spawnerType = 0;               // 0 normal, 1 surgery, 2 pregnant
    Ref<SceneObject> beforeExitPoint;  // on the way home

protected:
    const LineSettings& Settings() const override;
    PatientBase* Welcome() override;
    RoomBase* FreeRoom() const override;
    float TurnsOf(int places) const override { return places == 1 ? 1 : float(places) / 1.5f; }
    int FeeOf(const RoomBase& room) const override;
    void Pay(Vector3 position, int fee) override;
    void GiveWish(PatientBase& patient, RoomBase& room) override;
    void SendInto(RoomBase& room, PatientBase& patient) override;
};
