#include "vet/floor/areas/FoodAreaVet.h"

#include "engine/AtEnd.h"
#include "engine/Random.h"
#include "engine/Report.h"
#include "vet/floor/areas/FoodTableVet.h"
#include "vet/floor/rooms/ItemStationVet.h"
#include "vet/floor/rooms/RoomManagerVet.h"

void FoodAreaVet::OnCreated() {
    BecomeInstance();
    for (FoodTableVet* table : Object().AllBelow<FoodTableVet>(true)) tables.push_back(table);
}

void FoodAreaVet::OnStarted() {
    if (auto* rooms = RoomManagerVet::Instance()) rooms->petPlaces.push_back(this);
}

// ---- Guests

bool FoodAreaVet::Invite(PatientVet& patient, const RoomVet&) {
    constexpr int kLongestLine = 3;
    FoodTableVet* table = patientsInLine.Count() == 0 ? GetEmptyTable() : nullptr;
    if (table)
        table->SendPatientThisTableVoid(patient);
    else if (lineCount < kLongestLine)
        patient.Run(GoLine(patient));
    else
        return false;
    return true;
}

FoodTableVet* FoodAreaVet::GetEmptyTable() const {
    for (const Ref<FoodTableVet>& table : tables)
        if (table && !table->isFull) return table.Get();
    return nullptr;
}

Routine FoodAreaVet::GoLine(Ref<PatientVet> patient) {
    co_await WaitForTable(patient);
    co_await GetEmptyTable()->SendPatientThisTable(patient);
}

Routine FoodAreaVet::WaitForTable(Ref<PatientVet> patient) {
    Ref<SceneObject> place = patientsInLine.PointOf(lineCount++);
    AtEnd leave([area = Ref(this), patient] {
        if (area) area->LeaveLine(patient.Get());
    });
    co_await patient->MoveToPoint(place, -1);
    patientsInLine.Join(*patient);
    patientsInLine.CloseUp(MoveUp::Slide);
    co_await Until([this, patient] { return patientsInLine.PlaceOf(*patient) == 0 && GetEmptyTable(); });
}

void FoodAreaVet::LeaveLine(const PatientVet* patient) {
    lineCount--;
    patientsInLine.Leave(patient);
    patientsInLine.CloseUp(MoveUp::Slide);
}

// ---- For the waiters

FoodTableVet* FoodAreaVet::GetTableForWaiter() const {
    FoodTableVet* any = nullptr;
    int count = 0;
    for (const Ref<FoodTableVet>& table : tables)
        if (table && !table->IsDinnerReady() && !table->waiterIsHere && Random::Range(0, ++count) == 0)
            any = table.Get();
    return any;
}

ItemStationVet* FoodAreaVet::StationFor(std::string_view dish) const {
    return dish == FoodTableVet::kFish ? fishStation.Get() : steakStation.Get();
}

void FoodAreaVet::Describe(Report& report) const {
    report("waiting", patientsInLine.Count())("lineCount", lineCount);
}
