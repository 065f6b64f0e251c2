#include "floor/ReceptionControl.h"

#include <algorithm>

#include "engine/Log.h"
#include "engine/Report.h"
#include "floor/PatientSpawner.h"
#include "floor/PatientSpawnerV2.h"
#include "mechanics/ProgressBase.h"
#include "rooms/Room.h"
#include "rooms/RoomManager.h"

void ReceptionControl::OnCreated() {
    BecomeInstance();
    DeskBase::OnCreated();
}

PatientSpawner* ReceptionControl::Line(int kind) const {
    const Ref<PatientSpawner> lines[] = {normalSpawner, surgerySpawner, pregnatSpawner};
    return kind >= 0 && kind < int(std::size(lines)) ? lines[kind].Get() : nullptr;
}

Routine ReceptionControl::SelectPatient() {
    if (isBeauty) {
        for (size_t i = 0; i < spawners.size(); i++) {
            co_await Seconds(0.1);
            Ref<PatientSpawnerV2> line = spawners[i];
            if (!line) continue;
            line->fillImage = fillImage;
            line->playerIn = true;
            co_await line->StartTaking();
        }
        co_return;
    }
    if (auto* rooms = RoomManager::Instance(); rooms && !sameRoom) patientType = rooms->GetPatientType();
    PatientSpawner* line = Line(patientType);
    if (!line) {
        Log::Error("hatax!");
        co_return;
    }
    line->fillImage = fillImage;
    line->playerIn = true;
    co_await line->StartTaking();
}

void ReceptionControl::PlayerLeft() {
    for (const auto& line : spawners)
        if (line) line->vibActive = false;
    if (PatientSpawner* line = Line(patientType); line && !isBeauty) line->playerIn = line->vibActive = false;
}

bool ReceptionControl::IsSomebodyWaiting() const {
    return std::any_of(spawners.begin(), spawners.end(),
                       [](const auto& line) { return line && !line->patientList.empty(); });
}

bool ReceptionControl::IsSomebodyTaken() const {
    return std::any_of(spawners.begin(), spawners.end(),
                       [](const auto& line) { return line && line->Isbusy; });
}

bool ReceptionControl::IsHeldUp() const {
    auto* rooms = RoomManager::Instance();
    return rooms && !rooms->HasAvailableRoom() && IsSomebodyWaiting() && !IsSomebodyTaken();
}

std::optional<PlayerCall> ReceptionControl::CallPlayer() const {
    auto* rooms = RoomManager::Instance();
    if (!rooms || receptionistWorking || Hospital().Progress().receptionistCount > 0) return {};
    bool canTake = IsSomebodyWaiting() && rooms->HasAvailableRoom();
    if (!IsSomebodyTaken() && !canTake) return {};
    return PlayerCall{.place = Object().Position(), .urgency = Urgency::Reception};
}

void ReceptionControl::ChooseRoom(Room* room) {
    goRoom = room;
    sameRoom = sameRoom && room;
}

void ReceptionControl::StayWith(const Room& room) { sameRoom = room.available; }

void ReceptionControl::roomCompare(Room& room) {
    if (goRoom == &room) sameRoom = false;
}

// A line that the scene keeps switched off begins when there is a room for its patients.
void ReceptionControl::OpenSurgeryPatient() {
    if (!isBeauty && surgerySpawner) surgerySpawner->SetOn(true);
}
void ReceptionControl::OpenPregnatPatient() {
    if (!isBeauty && pregnatSpawner) pregnatSpawner->SetOn(true);
}

void ReceptionControl::Describe(Report& report) const {
    DeskBase::Describe(report);
    int waiting = 0;
    for (const auto& line : spawners)
        if (line) waiting += int(line->patientList.size());
    report("waiting", waiting)("goRoom", goRoom);
}
