#include "floor/ReceptionControl.h"

#include <algorithm>

#include "engine/Report.h"
#include "floor/PatientSpawnerV2.h"
#include "rooms/Room.h"
#include "rooms/RoomManager.h"

void ReceptionControl::OnCreated() {
    Single<ReceptionControl>::BecomeInstance();
    DeskBase::OnCreated();
}

int ReceptionControl::GetPatientType() const {
    auto* rooms = RoomManager::Instance();
    return rooms ? rooms->GetPatientType() : patientType;
}

Routine ReceptionControl::SelectPatient() {
    if (!isBeauty) {
        co_await DeskBase::SelectPatient();
        co_return;
    }
    for (size_t i = 0; i < spawners.size(); i++) {
        co_await Seconds(0.1);
        Ref<PatientSpawnerV2> line = spawners[i];
        if (!line) continue;
        line->fillImage = fillImage;
        line->playerIn = true;
        co_await line->StartTaking();
    }
}

void ReceptionControl::PlayerLeft() {
    for (const auto& line : spawners)
        if (line) line->vibActive = false;
    if (!isBeauty) DeskBase::PlayerLeft();
}

bool ReceptionControl::IsSomebodyWaiting() const {
    if (!isBeauty) return DeskBase::IsSomebodyWaiting();
    return std::any_of(spawners.begin(), spawners.end(),
                       [](const auto& line) { return line && !line->patientList.empty(); });
}

bool ReceptionControl::IsSomebodyTaken() const {
    if (!isBeauty) return DeskBase::IsSomebodyTaken();
    return std::any_of(spawners.begin(), spawners.end(),
                       [](const auto& line) { return line && line->Isbusy; });
}

bool ReceptionControl::CanTake() const {
    if (!isBeauty) return DeskBase::CanTake();
    auto* rooms = RoomManager::Instance();
    return rooms && rooms->HasAvailableRoom() && IsSomebodyWaiting();
}

void ReceptionControl::Describe(Report& report) const {
    DeskBase::Describe(report);
    int waiting = 0;
    for (const auto& line : spawners)
        if (line) waiting += int(line->patientList.size());
    report("waiting", waiting);
}
