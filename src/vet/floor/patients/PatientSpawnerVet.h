// A line of owners whose pets need the same.
#pragma once
#include "mechanics/guests/KindLine.h"
#include "vet/floor/patients/PatientVet.h"
#include "vet/floor/rooms/RoomManagerVet.h"
#include "vet/floor/rooms/RoomVet.h"

class PatientSpawnerVet final : public KindLineOf<RoomManagerVet, RoomVet, PatientVet> {
public:
    // Owners leave to both sides by turns, or they would all meet before the door.
    struct WayHome {
        Ref<SceneObject> beforeDoor, exit;
    };
    std::vector<WayHome> waysHome;

protected:
    const LineSettings& Settings() const override;
    PatientBase* Welcome() override;
    void ShowWayHome(PatientBase& patient) override;
    bool HasRooms() const override;
    float TurnsOf(int places) const override { return places == 1 ? 1 : float(places) / 1.5f; }
    void Pay(Vector3 position, int fee) override;

private:
    size_t visits = 0;
};
