// Patients and the real furniture act together while a doctor works.
#include "RoomFixture.h"
#include "content/hospital/areas/RoomFactory.h"
#include "engine/drawing/ModelView.h"
#include "engine/drawing/Particles.h"
#include "people/Figure.h"
#include "services/GameTables.h"

namespace {
struct FurnishedRoom : RoomFixture {
    FurnishedRoom(int kind, DoorSide door, const char* workSeconds = "2") : room(Furnish(kind, door)) {
        SetWorkSeconds(workSeconds);
        Wait(0.5);
        patient = SendPatient(room);
    }
    static Room& Furnish(int kind, DoorSide door) {
        Hospital().SetIndex(kind > Room::IntensiveCare ? 1 : 0);
        SceneObject& floor = Put("Floor");
        floor.Hide();
        Room& room = AddTreatmentRoom(floor, {0, 0, 0}, {1, kind, door});
        floor.Show();
        return room;
    }
    void WaitForWork() {
        for (int i = 0; i < 200 && !OpenPoint(room); i++) Wait(0.1);
        REQUIRE(OpenPoint(room));
    }
    void Work() {
        while (SurgeryPoint* point = OpenPoint(room)) {
            player->SetPosition(point->Object().Position());
            Wait(0.5);
        }
        player->SetPosition(kAway);
    }

    Room& room;
    Ref<Patient> patient;
};
}  // namespace

TEST_CASE("who is drawn over the therapist's mat holds on to the board") {
    for (DoorSide door : {DoorSide::East, DoorSide::West}) {
        CAPTURE(int(door));
        FurnishedRoom therapy(Room::PhysicalTherapyRoom, door);
        RoomLevel& set = therapy.room.currentRoom;
        auto holds = [&](bool right) {
            FigurePlaces places = therapy.patient->figure->Places();
            const Matrix4& hand = right ? places.rightHand : places.leftHand;
            return glm::distance(Vector3(hand[3]), (right ? set.rightGrip : set.leftGrip)->Position()) <
                   0.02f;
        };
        therapy.WaitForWork();
        therapy.patient->figure->motion.shownPose = Pose::Sleep;  // nobody draws it here
        bool isMirrored = therapy.room.rightRoom;
        CHECK(holds(!isMirrored));
        CHECK_FALSE(holds(isMirrored));

        // With both hands as soon as the player pulls, and until the other end.
        float before = therapy.patient->Object().Position().x;
        therapy.player->SetPosition(RoomFixture::OpenPoint(therapy.room)->Object().Position());
        therapy.Wait(0.7);
        CHECK(std::abs(therapy.patient->Object().Position().x - before) > 0.3f);
        for (bool right : {false, true}) CHECK(holds(right));

        therapy.Work();
        therapy.Wait(0.5);
        for (bool right : {false, true}) CHECK_FALSE(holds(right));
    }
}

TEST_CASE("the dentist leans every patient back, pulls a tooth and lets the chair come up") {
    FurnishedRoom dentist(Room::DentalRoom, DoorSide::West);
    const Ref<ModelView>& chair = dentist.room.currentRoom.surgeryPoints[0]->DentalChairBlendShape;
    auto pose = [&] { return dentist.patient->figure->CurrentPose(); };
    for (int visit = 0; visit < 2; visit++) {
        CAPTURE(visit);
        CHECK(chair->BlendShape(0) == 0);
        for (int i = 0; i < 200 && pose() != Pose::Sit; i++) dentist.Wait(0.1);
        CHECK(pose() == Pose::Sit);
        dentist.WaitForWork();
        dentist.Wait(0.25);
        CHECK(chair->BlendShape(0) == 100);
        CHECK(pose() == Pose::Sleep);

        // The bad tooth is pulled while the doctor is still at work.
        CHECK(dentist.patient->Look().Has(FigureLook::ToothPack));
        dentist.player->SetPosition(dentist.room.currentRoom.surgeryPoints[0]->Object().Position());
        dentist.Wait(1.7);
        CHECK_FALSE(dentist.patient->Look().Has(FigureLook::ToothPack));
        dentist.Work();
        for (int i = 0; i < 100 && dentist.room.clean; i++) dentist.Wait(0.1);
        dentist.Wait(0.25);
        CHECK(chair->BlendShape(0) == 0);
        dentist.Wait(5);
        RoomFixture::Clean(dentist.room);
        dentist.patient = dentist.SendPatient(dentist.room);
    }
}

TEST_CASE("patients sparkle while somebody treats them, and only then") {
    for (int kind : {Room::PrimaryCareRoom, Room::PsychiatryRoom}) {
        CAPTURE(kind);
        FurnishedRoom room(kind, DoorSide::West, "9");
        room.WaitForWork();
        for (int i = 0; i < 20; i++) {
            room.Wait(0.5);
            CHECK_FALSE(room.patient->healParticle->IsPlaying());
        }
        room.player->SetPosition(RoomFixture::OpenPoint(room.room)->Object().Position());
        for (int i = 0; i < 16; i++) {
            room.Wait(0.5);
            CHECK(room.patient->healParticle->IsPlaying());
        }
    }
}

TEST_CASE("a patient at several machines is under treatment as long as somebody works at one of them") {
    FurnishedRoom massage(Room::MassageRoom, DoorSide::West, "20");
    massage.WaitForWork();
    const auto& machines = massage.room.currentRoom.surgeryPoints;
    auto isTreated = [&] {
        massage.Wait(2);
        return massage.patient->healParticle->IsPlaying() && massage.patient->animator->Speed() > 0;
    };
    auto stepTo = [&](Vector3 place) { massage.player->SetPosition(place); };
    stepTo(machines[0]->Object().Position());
    CHECK(isTreated());
    stepTo(RoomFixture::kAway);
    CHECK_FALSE(isTreated());
    struct Doctor : Component {};
    auto& doctor = Stage::Put("Doctor").Add<Doctor>();
    doctor.Run(machines[1]->StartHelperSurgeon());
    CHECK(isTreated());
    stepTo(machines[0]->Object().Position());
    CHECK(isTreated());
    stepTo(RoomFixture::kAway);
    CHECK(isTreated());
}

TEST_CASE("the surgeon's drape unfolds once for a patient, also when the player steps aside") {
    FurnishedRoom surgery(Room::ThematicSurgeryRoom, DoorSide::West, "9");
    surgery.WaitForWork();
    const SurgeryPoint& point = *RoomFixture::OpenPoint(surgery.room);
    int unfolded = 0;
    for (bool isThere : {true, false, true}) {
        surgery.player->SetPosition(isThere ? point.Object().Position() : RoomFixture::kAway);
        bool wasOpen = false;
        for (int i = 0; i < 60; i++) {
            surgery.Wait(0.05);
            bool isOpen = point.SurgeryDrape->LocalScale().x > 0;
            unfolded += isOpen && !wasOpen;
            wasOpen = isOpen;
        }
    }
    CHECK(unfolded == 1);
}

TEST_CASE_FIXTURE(RoomFixture,
                  "everybody bathes in milk without clothes, also after somebody who was called away") {
    Room& room = AddRoom(Room::AntiAgingRoom);
    for (bool wasBrokenOff : {false, true}) {
        CAPTURE(wasBrokenOff);
        room.currentRoom.surgeryPoints[0]->isNaked = wasBrokenOff;
        Ref<Patient> patient = SendPatient(room);
        for (int i = 0; i < 200 && !OpenPoint(room); i++) Wait(0.1);
        REQUIRE(OpenPoint(room));
        player->SetPosition(OpenPoint(room)->Object().Position());
        bool hadTowel = false;
        for (int i = 0; i < 200 && OpenPoint(room); i++) {
            Wait(0.05);
            hadTowel = hadTowel || patient->Look().hat == FigureLook::Hat::Towel;
        }
        CHECK(hadTowel);
        player->SetPosition(kAway);
        Wait(10);
        Clean(room);
    }
}
