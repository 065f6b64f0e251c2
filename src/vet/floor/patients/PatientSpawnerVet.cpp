#include "vet/floor/patients/PatientSpawnerVet.h"

#include "mechanics/RunningHospital.h"
#include "mechanics/Storage.h"
#include "mechanics/WalletBase.h"
#include "services/Pool.h"
#include "vet/floor/patients/PatientVet.h"
#include "vet/floor/patients/SideMissionManagerVet.h"
#include "vet/floor/rooms/RoomManagerVet.h"
#include "vet/floor/rooms/RoomMoneyVet.h"
#include "vet/floor/rooms/RoomVet.h"

const LineSettings& PatientSpawnerVet::Settings() const {
    static constexpr LineSettings kSettings{.spawnSpeed = 8, .moveUpSpeed = 7, .notePause = 0.05f};
    return kSettings;
}

PatientBase* PatientSpawnerVet::Welcome() {
    auto* patient = Pool::Borrow<PatientVet>("PatientVet");
    if (!patient) return nullptr;
    if (spawnerType == RoomVet::NormalRoom) patient->setNormalPatient();
    if (spawnerType == RoomVet::SurgeryRoom) patient->setSurgeryPatient();
    if (spawnerType == RoomVet::PregnatRoom) patient->setPregnatPatient();
    patient->beforeExitPoint = beforeExitPoint;
    return patient;
}

RoomBase* PatientSpawnerVet::FreeRoom() const {
    auto* rooms = RoomManagerVet::Instance();
    if (!rooms) return nullptr;
    return spawnerType == RoomVet::NormalRoom    ? rooms->GetAvailableNormalRoom()
           : spawnerType == RoomVet::SurgeryRoom ? rooms->GetAvailableSurgeryRoom()
                                                 : rooms->GetAvailablePregnatRoom();
}

int PatientSpawnerVet::FeeOf(const RoomBase& room) const {
    const auto& money = static_cast<const RoomVet&>(room).roomMoney;
    return money ? money->GetRoomPrice() : 0;
}

void PatientSpawnerVet::Pay(Vector3 position, int fee) {
    Run(SpawnMoneyCR(position, fee));
    if (Hospital().Wallet().MoneyFactor() == 1) return;
    SceneObject* bundle = Pool::Borrow("2xMoney");
    if (!bundle) return;
    bundle->SetPosition(moneyStorage->Object().Position() + kUp * 1.4f);
    PopIn(*bundle);
    Pool::Instance()->SendBackAfterTime(bundle, 2);
}

// A pregnant pet has no time for wishes.
void PatientSpawnerVet::GiveWish(PatientBase& patient, RoomBase&) {
    constexpr int kLeavesOneForVips = 2;
    auto* wishes = SideMissionManagerVet::Instance();
    if (!wishes || !wishes->sideMissionReady || spawnerType == RoomVet::PregnatRoom ||
        RoomManagerVet::Instance()->VipGoRoomNumber() < kLeavesOneForVips)
        return;
    wishes->sideMissionReady = false;
    patient.sideMission = true;
}

void PatientSpawnerVet::SendInto(RoomBase& room, PatientBase& patient) {
    static_cast<RoomVet&>(room).SendPatientThisRoom(static_cast<PatientVet&>(patient),
                                                    RoomManagerVet::Instance()->CheckPointTo(room.stageID));
}
