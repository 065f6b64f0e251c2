#include "mechanics/guests/KindLine.h"

#include "mechanics/guests/DeskBase.h"
#include "mechanics/guests/PatientBase.h"
#include "mechanics/guests/SideMissionBase.h"
#include "mechanics/money/Storage.h"
#include "mechanics/rooms/RoomBase.h"
#include "mechanics/rooms/RoomMoneyBase.h"
#include "services/MervikVibration.h"

// ---- Coming in

Routine KindLine::SpawnPatient() {
    for (;;) {
        if (!HasRooms()) SendHome();
        if (!HasRooms() || int(patientList.size()) >= Slots() || lineAdjusting || firstTutorial)
            co_await Seconds(RetryWait());
        else
            co_await WalkIn(Settings().spawnSpeed);
    }
}

void KindLine::SendHome() {
    while (!patientList.empty()) {
        auto& patient = static_cast<PatientBase&>(*patientList.front());
        Leave(patient);
        patient.Run(patient.SendToExit(false));
    }
}

Routine KindLine::WalkIn(float speed) {
    constexpr float kSwift = 1.5f;  // on the way to the line
    Ref<PatientBase> patient = Welcome();
    if (!patient) {
        co_await Seconds(RetryWait());
        co_return;
    }
    patient->ChangeAgentSpeed(speed, false);
    adjustList.push_back(patient);
    ShowWayHome(*patient);
    patient->Object().SetPosition(spawnPosition->Position());
    patient->Run(patient->MultiplyAgentAccelarationCR(kSwift, 0));
    WalkToPlace(*patient);
    co_await patient->MoveToPoint(nullptr, -1);
    if (!patient || !patient->IsActive()) {
        std::erase_if(adjustList, [patient](const auto& one) { return one == patient; });
        co_return;
    }
    patient->Run(patient->MultiplyAgentAccelarationCR(1 / kSwift, 0));
    patientList.push_back(patient);
}

void KindLine::ShowWayHome(PatientBase& patient) { patient.exitPoint = spawnPosition; }

void KindLine::WalkToPlace(PatientBase& patient) const {
    const SceneObject& place = *lineParent->Child(int(patientList.size()));
    if (!lane) return patient.WalkTo(place, -1);
    constexpr float kBeforeTheFirst = 1;  // metres
    Vector3 first = lineParent->Child(0)->Position() + *lane;
    patient.WalkAround({first - Vector3(kBeforeTheFirst, 0, 0), place.Position() + *lane}, place);
}

Routine KindLine::SpawnInstant() {
    size_t before = patientList.size();
    co_await WalkIn(4);
    if (patientList.size() > before) patientList.back()->ChangeAgentSpeed(3, false);
}

// ---- At the desk

void KindLine::AssignGoRoom() {
    count = 0;
    Desk()->ChooseRoom(FreeRoom());
}

bool KindLine::CanSend() const { return !patientList.empty() && FreeRoom(); }
bool KindLine::IsExpectingSomebody() const { return !firstTutorial || !adjustList.empty(); }

Routine KindLine::StartTaking() {
    DeskBase& desk = *Desk();
    count++;
    if (!desk.sameRoom) AssignGoRoom();
    Ref<RoomBase> room = desk.goRoom;
    if (!room || !room->HasPlace() || patientList.empty()) {
        desk.ChooseRoom(nullptr);
        co_return;
    }
    int places = room->PlaceCount();
    float fillTime = TakingSeconds() / (TurnsOf(places) * float(desk.Workers()));
    bool isFirst = !desk.sameRoom;
    Tween ring;
    if (isFirst) {
        desk.CheckSound(true);
        ring = StartRing(RingSeconds(places));
    }
    co_await Seconds(fillTime);
    if (desk.sameRoom == isFirst || !room || !room->HasPlace() || patientList.empty()) {
        // Somebody rich or the builders were quicker. Nobody was sent, so nobody pays.
        if (isFirst) desk.CheckSound(false), StopRing(ring);
        co_return;
    }
    PatientBase& patient = static_cast<PatientBase&>(*patientList.front());
    if (isFirst)
        Run(TakeFee(ring, patient.Object().Position() + kUp,
                    room->roomMoney ? room->roomMoney->GetRoomPrice() : 0));
    Send(*room, patient);
    Leave(patient);
    co_await AdjustLine(fillTime);
    OnPatientTaken();
}

Routine KindLine::TakeFee(Tween ring, Vector3 position, int fee) {
    co_await ring;
    Desk()->CheckSound(false);
    Pay(position, fee);
}

void KindLine::SpawnMoney(Vector3 position, int value) {
    OweToPlayer(value);
    if (!moneyStorage->is_StorageMax) PutOutNote(position, value);
}

bool KindLine::PaysPassiveIncome() const { return Desk() && Desk()->normalSpawner == this; }

void KindLine::Send(RoomBase& room, PatientBase& patient) {
    DeskBase& desk = *Desk();
    patient.extraPatient = count != 0;
    if (count == 0 && spawnerType != Pregnat) SideMissionBase::GiveWish(patient, RoomsForVips());
    if (desk.playerIn) MervikVibration::VibrateLight();
    SendInto(room, patient);
    if (room.roomFull) room.Reserve();
    desk.StayWith(room);
    if (firstTutorial)
        Hurry(patient);
    else
        patient.GetDefaultSpeed();
}
