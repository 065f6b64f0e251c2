// The corner of the veterinary hospital where pets eat before they go home.
#pragma once
#include <string_view>
#include <vector>

#include "mechanics/guests/WaitLine.h"
#include "vet/floor/areas/PetPlace.h"
#include "vet/floor/patients/PatientVet.h"

class FoodTableVet;
class ItemStationVet;

// Pets come straight from their treatment. A few owners wait for a table; when the line is full, the others
// go home hungry.
class FoodAreaVet final : public Component, public Single<FoodAreaVet>, public PetPlace {
public:
    std::vector<Ref<FoodTableVet>> tables;  // all below it
    Ref<ItemStationVet> fishStation, steakStation;
    Ref<SceneObject> FoodAreaCheckPoint;  // on the way out

    WaitLine<PatientVet> patientsInLine;  // in order of arrival
    int lineCount = 0;                    // those who are on their way to it, too

    bool Invite(PatientVet& patient, const RoomVet& from) override;
    FoodTableVet* GetEmptyTable() const;
    // Any that waits for its dinner, and has no waiter yet.
    FoodTableVet* GetTableForWaiter() const;
    ItemStationVet* StationFor(std::string_view dish) const;

    void OnCreated() override;
    void OnStarted() override;
    void Describe(Report& report) const override;

private:
    Routine GoLine(Ref<PatientVet> patient);
    Routine WaitForTable(Ref<PatientVet> patient);
    void LeaveLine(const PatientVet* patient);
};
