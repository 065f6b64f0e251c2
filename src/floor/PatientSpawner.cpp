#include "floor/PatientSpawner.h"

#include "floor/Patient.h"
#include "floor/SideMissionManager.h"
#include "guidance/TutorialManager.h"
#include "rooms/Room.h"
#include "rooms/RoomManager.h"
#include "rooms/RoomMoney.h"
#include "services/Pool.h"

const LineSettings& PatientSpawner::Settings() const {
    static constexpr LineSettings kSettings;
    return kSettings;
}

// ---- Coming in

void PatientSpawner::setPatientType(Patient& patient) const {
    if (spawnerType == SpawnerType::Normal) patient.setNormalPatient();
    if (spawnerType == SpawnerType::Surgery) patient.setSurgeryPatient();
    if (spawnerType == SpawnerType::Pregnat) patient.setPregnatPatient();
}

PatientBase* PatientSpawner::Welcome() {
    Patient* patient = Pool::Borrow<Patient>("Patient");
    if (!patient) return nullptr;
    setPatientType(*patient);
    if (patient->currentPatientType.isWheelChair) patient->HopInWheelChair();
    if (patient->currentPatientType.isScretcher) patient->HopInScretcher();
    return patient;
}

Routine PatientSpawner::SpawnInstant() {
    size_t before = patientList.size();
    co_await WalkIn(4);
    if (patientList.size() <= before) co_return;
    Patient& patient = static_cast<Patient&>(*patientList.back());
    patient.ChangeAgentSpeed(3, false);
    if (auto* tutorial = TutorialManager::Instance()) tutorial->firstPatient = patient;
}

// ---- At the desk

RoomBase* PatientSpawner::FreeRoom() const {
    auto* rooms = RoomManager::Instance();
    if (!rooms) return nullptr;
    return spawnerType == SpawnerType::Normal    ? rooms->GetAvailableNormalRoom()
           : spawnerType == SpawnerType::Surgery ? rooms->GetAvailableSurgeryRoom()
                                                 : rooms->GetAvailablePregnatRoom();
}

int PatientSpawner::FeeOf(const RoomBase& room) const {
    const auto& money = static_cast<const Room&>(room).roomMoney;
    return money ? money->GetRoomPrice(false) : 0;
}

void PatientSpawner::GiveWish(PatientBase& patient, RoomBase& room) {
    SideMissionManager::GiveWish(static_cast<Patient&>(patient), static_cast<Room&>(room));
}

void PatientSpawner::SendInto(RoomBase& room, PatientBase& patient) {
    static_cast<Room&>(room).SendPatientThisRoom(static_cast<Patient&>(patient),
                                                 RoomManager::Instance()->CheckPointTo(room.stageID));
}

void PatientSpawner::TellTutorial() {
    if (auto* tutorial = TutorialManager::Instance()) tutorial->waitingForReception = false;
}
