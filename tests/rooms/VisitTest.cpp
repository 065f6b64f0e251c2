// The whole way of a patient through a real hall and a real room.
#include "../engine/Stage.h"
#include "content/hospital/BeautyHospital.h"
#include "content/hospital/HospitalBuilder.h"
#include "content/hospital/MedicalHospital.h"
#include "content/hospital/PoolKinds.h"
#include "content/hospital/Services.h"
#include "content/hospital/areas/HairDyeSalon.h"
#include "content/hospital/areas/Reception.h"
#include "content/hospital/areas/RoomFactory.h"
#include "content/hospital/areas/TattooParlour.h"
#include "content/hospital/people/People.h"
#include "floor/Patient.h"
#include "floor/PlayerMovement.h"
#include "floor/ReceptionControl.h"
#include "mechanics/player/PlayerBase.h"
#include "mechanics/progress/RunningHospital.h"
#include "rooms/Room.h"
#include "rooms/RoomKind.h"
#include "rooms/RoomObject.h"
#include "rooms/SurgeryPoint.h"
#include "services/GameTables.h"
#include "stations/HairDyeStation.h"
#include "stations/TattooArea.h"

namespace {
int kind = 0;

void BuildHospital() {
    bool isMedical = kind >= Room::PrimaryCareRoom && kind <= Room::IntensiveCare;
    const HospitalPlan& plan = isMedical ? kMedicalPlan : kBeautyPlan;
    HudView hud = AddServices(plan.index);
    AddPool();
    HospitalBuilder builder(plan, hud);
    builder.AddShell();
    AddReception(plan);
    builder.AddRoom({"C1", SlotUse::TreatmentRoom, 1, 0, kind});
    AddPlayer({0, 0, -5}, hud.joystick);
}

void BuildHospitalWithShops() {
    BuildHospital();
    SceneObject& shops = SceneObject::Make("Shops");
    AddHairDyeSalon(shops).invitesCustomers = false;
    AddTattooParlour(shops);
}

struct Hall : Stage {
    ~Hall() { Hospital().SetIndex(0); }
};

// Where the player is needed: with the patient, with what is dirty, or at the desk.
Vector3 NextWork(const Room& room) {
    for (const auto& point : room.currentRoom.surgeryPoints)
        if (point->IsActive() && !point->surgeryCompleted) return point->Object().Position();
    for (const auto& thing : room.currentRoom.roomObjects)
        if (!thing->cleaned) return thing->cleanCollider->Object().Position();
    return ReceptionControl::Instance()->Object().Position();
}
}  // namespace

TEST_CASE("the player alone brings every kind of patient from the desk to the exit") {
    struct {
        std::string story;
        const char* seconds;
        bool rests;
    } cases[] = {
        {"who stays until all is done", "1", false},
        {"who walks off all the time", "1", true},
        {"who needs a single frame", "0.0001", false},
    };
    constexpr Vector3 kAway{0, 0, -5};
    for (auto& c : cases)
        for (kind = kFirstHumanRoomKind; kind <= kLastHumanRoomKind; kind++) {
            CAPTURE(c.story);
            CAPTURE(std::string(RoomKind::Of(kind).name));
            Hall hall;
            SetWorkSeconds(c.seconds);
            for (const char* level : {"0RoomLevel1", "1RoomLevel1"})
                Store().SetInt(level, 1);  // some new rooms have a doctor of their own
            World::Get().OpenNow({1, "Hospital", BuildHospital});
            Room& room = *World::Get().FindFirst<Room>();
            SceneObject& player = PlayerMovement::Instance()->Object();
            int treatments = 0, gone = 0;
            for (const auto& point : room.surgeryPoints)
                point->OnPlayerSurgeonCompleted.Add(room, [&] { treatments++; });
            std::vector<Ref<PatientBase>> guests;
            for (int step = 0; step < 1500 && gone < 2; step++) {  // five minutes
                for (const auto& patient : room.currentPatient)
                    if (std::find(guests.begin(), guests.end(), patient) == guests.end())
                        guests.push_back(patient);
                gone = int(std::count_if(guests.begin(), guests.end(),
                                         [](auto& guest) { return !guest->Object().IsShown(); }));
                bool isAway = c.rests && step % 10 >= 6;
                player.SetPosition(isAway ? kAway : NextWork(room));
                hall.Wait(0.2);
            }
            CHECK(gone == 2);
            CHECK(treatments >= 2 * RoomKind::Of(kind).stations);
        }
}

TEST_CASE("some of the treated patients go on to have their hair dyed or to get a tattoo") {
    Hall hall;
    kind = Room::BreastRoom;
    World::Get().OpenNow({1, "Hospital", BuildHospitalWithShops});
    const Room& room = *World::Get().FindFirst<Room>();
    const auto& dyes = HairDyeStation::Instance()->waitingCustomers;
    const TattooArea& tattoos = *TattooArea::Instance();
    bool wasDyed = false, wasFull = false;
    for (int step = 0; step < 6000 && !(wasDyed && wasFull); step++) {  // twenty minutes
        Hospital().Player().PutAt(NextWork(room));
        hall.Wait(0.2);
        wasDyed |= dyes.Count() > 0;
        wasFull |= tattoos.patientInLine == 3;
        REQUIRE(tattoos.patientInLine <= 3);
        REQUIRE(dyes.Count() <= 3);
    }
    CHECK(wasDyed);
    CHECK(wasFull);
}
