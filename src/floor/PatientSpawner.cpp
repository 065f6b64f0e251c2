#include "floor/PatientSpawner.h"

#include "floor/Patient.h"
#include "floor/ReceptionControl.h"
#include "floor/SideMissionManager.h"
#include "mechanics/Storage.h"
#include "mechanics/TaskFillPolish.h"
#include "rooms/Room.h"
#include "rooms/RoomManager.h"
#include "rooms/RoomMoney.h"
#include "services/ExtensionMethods.h"
#include "services/MervikVibration.h"
#include "services/Pool.h"

const LineSettings& PatientSpawner::Settings() const {
    static constexpr LineSettings kSettings;
    return kSettings;
}

DeskBase* PatientSpawner::Desk() const { return ReceptionControl::Instance(); }

bool PatientSpawner::PaysPassiveIncome() const {
    auto* desk = ReceptionControl::Instance();
    return desk && !desk->isBeauty && desk->normalSpawner == this;
}

// ---- Coming in

void PatientSpawner::setPatientType(Patient& patient) const {
    if (spawnerType == SpawnerType::Normal) patient.setNormalPatient();
    if (spawnerType == SpawnerType::Surgery) patient.setSurgeryPatient();
    if (spawnerType == SpawnerType::Pregnat) patient.setPregnatPatient();
}

Routine PatientSpawner::SpawnPatient() {
    for (;;) {
        if (int(patientList.size()) >= Slots() || lineAdjusting || firstTutorial)
            co_await Seconds(RetryWait());
        else
            co_await WalkIn(Settings().spawnSpeed);
    }
}

Routine PatientSpawner::WalkIn(float speed) {
    constexpr float kSwift = 1.5f;  // on the way to the line
    Ref<Patient> patient = Pool::Borrow<Patient>("Patient");
    if (!patient) {
        co_await Seconds(RetryWait());
        co_return;
    }
    setPatientType(*patient);
    patient->ChangeAgentSpeed(speed, false);
    adjustList.push_back(patient);
    patient->exitPoint = spawnPosition;
    patient->Object().SetPosition(spawnPosition->Position());
    if (patient->currentPatientType.isWheelChair) patient->HopInWheelChair();
    if (patient->currentPatientType.isScretcher) patient->HopInScretcher();
    patient->Run(patient->MultiplyAgentAccelarationCR(kSwift, 0));
    co_await patient->MoveToPoint(lineParent->Child(int(patientList.size())), -1);
    if (!patient || !patient->IsActive()) {
        std::erase_if(adjustList, [patient](const auto& one) { return one == patient; });
        co_return;
    }
    patient->Run(patient->MultiplyAgentAccelarationCR(1 / kSwift, 0));
    patientList.push_back(patient);
}

Routine PatientSpawner::SpawnInstant() {
    size_t before = patientList.size();
    co_await WalkIn(4);
    if (patientList.size() <= before) co_return;
    patientList.back()->ChangeAgentSpeed(3, false);
}

// ---- At the desk

void PatientSpawner::AssignGoRoom() {
    count = 0;
    auto* rooms = RoomManager::Instance();
    if (!rooms) return;
    Room* room = spawnerType == SpawnerType::Normal    ? rooms->GetAvailableNormalRoom()
                 : spawnerType == SpawnerType::Surgery ? rooms->GetAvailableSurgeryRoom()
                                                       : rooms->GetAvailablePregnatRoom();
    ReceptionControl::Instance()->ChooseRoom(room);
}

Routine PatientSpawner::StartTaking() {
    ReceptionControl& desk = *ReceptionControl::Instance();
    count++;
    if (!desk.sameRoom) AssignGoRoom();
    Ref<Room> room = desk.goRoom;
    if (!room || !room->HasPlace() || patientList.empty()) {
        desk.ChooseRoom(nullptr);
        co_return;
    }
    vibActive = desk.playerIn;
    // A room with many places is filled a little slower than its places would tell.
    bool isLargeRoom = room->currentRoom.customerPoints.size() == 3;
    float places = isLargeRoom ? 2.7f : float(room->currentRoom.customerPoints.size());
    float fillTime = TakingSeconds() / (places * float(desk.Workers()));
    if (!desk.sameRoom) {
        Vector3 payAt = patientList.front()->Object().Position() + kUp;
        StartRing(*room, isLargeRoom ? TakingSeconds() / 0.9 : TakingSeconds(), payAt);
    }
    bool wasSameRoom = desk.sameRoom;
    co_await Seconds(fillTime);
    if (desk.sameRoom != wasSameRoom || !room || !room->HasPlace() || patientList.empty())
        co_return;  // the room was taken

    Send(*room, static_cast<Patient&>(*patientList.front()));
    Leave(*patientList.front());
    co_await AdjustLine(fillTime);
    OnPatientTaken();
}

void PatientSpawner::StartRing(Room& room, double seconds, Vector3 payAt) {
    DeskBase& desk = *Desk();
    if (desk.taskFillPolish) desk.taskFillPolish->TaskAppear();
    desk.CheckSound(true);
    int price = room.roomMoney ? room.roomMoney->GetRoomPrice(false) : 0;
    Tween ring = fillImage ? ExtensionMethods::DOFillAmountInverse(*fillImage, 1, float(seconds))
                           : Countdown(*this, seconds);
    ring.With(Ease::OutQuad).Then([this, payAt, price] {
        if (Desk()->taskFillPolish) Desk()->taskFillPolish->TaskComplete();
        if (fillImage) ExtensionMethods::SetFillAmountInverse(*fillImage, 0);
        SpawnMoney(payAt, price);
    });
}

void PatientSpawner::Send(Room& room, Patient& patient) {
    ReceptionControl& desk = *ReceptionControl::Instance();
    RoomManager& rooms = *RoomManager::Instance();
    SceneObject* checkPoint = rooms.CheckPointTo(room.stageID);

    patient.extraPatient = count != 0;
    if (count == 0) SideMissionManager::GiveWish(patient, room);
    if (vibActive) MervikVibration::VibrateLight();
    room.SendPatientThisRoom(patient, checkPoint);
    desk.StayWith(room);
    if (firstTutorial)
        Hurry(patient);
    else
        patient.GetDefaultSpeed();
}

void PatientSpawner::SpawnMoney(Vector3 position, int value) {
    OweToPlayer(value);
    if (moneyStorage->is_StorageMax) return;
    Desk()->CheckSound(false);
    PutOutNote(position, value);
}
