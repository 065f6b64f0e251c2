#include "rooms/Room.h"

#include "engine/Report.h"

const char* Room::NameOf(RoomType type) { return "PrimaryCareRoom"; }
const std::vector<RoomLevel>& Room::GetRoomLevels() const { return roomLevels[size_t(roomType)]; }
std::string Room::Key(std::string_view name) const {
    return std::to_string(StateID) + std::string(name) + std::to_string(roomIndex);
}
void Room::SendPatientThisRoom(Patient& patient, SceneObject* checkPoint, SceneObject* firstCheckPoint) {}
void Room::RoomObjectCleaned(bool isHelper, bool instant) {}
void Room::RemovePatientAndClean() {}
void Room::RemovePatientAndCleanVIP() {}
void Room::RemoveCurrentCustomer() {}
void Room::RemoveObjectsFromJobs() {}
void Room::CleanRoom() {}
void Room::CleanRoomVIP() {}
Routine Room::ElectricEffectEI(Ref<Patient> patient) { return {}; }
void Room::UpgradeRoom(int newLevel, std::string prefkey) {}
void Room::DisplayRoomVisual(int materialSelection, bool complated, bool blockCamera) {}
void Room::MaterialSelection(int materialSelection, bool blockCamera) {}
void Room::OnCreated() {}
void Room::Describe(Report& report) const {
    report("roomIndex", roomIndex)("roomLevel", roomLevel)("available", available)("roomFull", roomFull)(
        "clean", clean);
}
bool Room::IsEverythingClean() const { return true; }
