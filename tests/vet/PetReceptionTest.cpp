#include "content/hospital/HospitalBuilder.h"
#include "content/veterinary/PetPatients.h"
#include "content/veterinary/PetPlayer.h"
#include "content/veterinary/PetReception.h"
#include "content/veterinary/PetRoomFactory.h"
#include "content/veterinary/PetServices.h"
#include "content/veterinary/VeterinaryHospital.h"
#include "engine/Stage.h"
#include "mechanics/money/Storage.h"
#include "mechanics/player/PlayerBase.h"
#include "mechanics/progress/ProgressBase.h"
#include "mechanics/rooms/RoomMoneyBase.h"
#include "services/Pool.h"
#include "services/database/DatabaseController.h"
#include "vet/floor/patients/PatientSpawnerVet.h"
#include "vet/floor/patients/ReceptionControlVet.h"

using Quillon::Extensions::Database::DatabaseController;

namespace {
// The hall, with a room for every kind of patients.
void BuildPetHall() {
    HudView hud = AddPetServices(kVeterinaryHospital);
    AddPetPool();
    HospitalBuilder builder(kVeterinaryPlan, hud);
    builder.AddShell();
    AddPetReception(kVeterinaryPlan);
    int number = 0;
    for (const char* name : {"C1", "D1", "C2"}) {
        Slot slot = Slot::At(name);
        AddPetRoom(builder.Inner(0), slot.center, {.number = ++number, .door = slot.door}, nullptr);
    }
    AddPetPlayer(hud);
}

struct PetHall : Stage {
    PetHall() {
        DatabaseController::Open();
        Store().SetInt("2RoomType2", RoomVet::SurgeryRoom), Store().SetInt("2RoomLevel2", 1);
        Store().SetInt("2RoomType3", RoomVet::PregnatRoom), Store().SetInt("2RoomLevel3", 2);
        World::Get().OpenNow({1, "Hall", BuildPetHall});
        desk = ReceptionControlVet::Instance();
        Wait(1);
    }

    static RoomVet& Room(int number) {
        for (RoomVet* room : World::Get().FindAll<RoomVet>())
            if (room->roomIndex == number) return *room;
        FAIL("no such room");
        std::abort();
    }
    int Lying() const {
        int sum = 0;
        for (const auto& note : desk->normalSpawner->moneyStorage->storedObjects)
            sum += note ? std::stoi(note->Name()) : 0;
        return sum;
    }
    ReceptionControlVet* desk;
};
}  // namespace

TEST_CASE("each line fills a room of its kind, which pays once") {
    PetHall hall;
    hall.Wait(20);
    const Ref<KindLine> lines[] = {hall.desk->normalSpawner, hall.desk->surgerySpawner,
                                   hall.desk->pregnatSpawner};
    for (const auto& line : lines) CHECK(int(line->patientList.size()) == line->Slots());

    Hospital().Progress().receptionistCount = 2;
    int fees = 0, most = 0;
    for (int number : {1, 2, 3}) fees += hall.Room(number).roomMoney->GetRoomPrice();
    for (int i = 0; i < 100; i++) hall.Wait(0.1), most = std::max(most, hall.Lying());
    CHECK(most == fees);
    for (int number : {1, 2, 3}) {
        CAPTURE(number);
        RoomVet& room = hall.Room(number);
        CHECK(room.roomFull);
        CHECK(int(room.currentPatient.size()) == room.PlaceCount());
        for (const auto& patient : room.currentPatient)
            CHECK(static_cast<PatientVet&>(*patient).currentPatientType.Type == room.roomType);
    }
    hall.Wait(20);
    for (const auto& line : lines) CHECK(int(line->patientList.size()) == line->Slots());
}

TEST_CASE("nobody pays for a room that somebody else was quicker to get") {
    PetHall hall;
    hall.Wait(12);
    Hospital().Player().PutAt(hall.desk->Object().Position());
    while (!hall.desk->IsSomebodyTaken()) hall.Frame();
    hall.Wait(0.3);
    Ref<RoomVet> room = static_cast<RoomVet*>(hall.desk->goRoom.Get());
    PatientVet& guest = *Pool::Borrow<PatientVet>("PatientVet");
    guest.setNormalPatient();
    guest.isVIP = true;
    room->RemovePatientAndCleanVIP();
    room->SendPatientThisRoom(guest, nullptr);
    hall.desk->roomCompare(*room);
    Hospital().Player().PutAt({0, 0, -12});
    hall.Wait(2);
    CHECK(hall.Lying() == 0);
    CHECK_FALSE(hall.desk->IsSomebodyTaken());
    CHECK(room->currentPatient.size() == 1);
}

TEST_CASE("with no receptionist and the player away the pets wait") {
    PetHall hall;
    hall.Wait(15);
    CHECK(hall.Lying() == 0);
    CHECK_FALSE(hall.Room(1).roomFull);
    CHECK(hall.desk->CallPlayer());
    Hospital().Progress().receptionistCount = 1;
    CHECK_FALSE(hall.desk->CallPlayer());
}

TEST_CASE("when no more pets of a kind come, those of the others don't wait for them") {
    PetHall hall;
    hall.desk->surgerySpawner->firstTutorial = true;
    hall.Wait(12);
    Hospital().Progress().receptionistCount = 1;
    hall.Wait(15);
    CHECK(hall.Room(2).available);  // half empty, and first in turn
    CHECK(hall.Room(3).roomFull);
}
