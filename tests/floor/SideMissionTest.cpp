#include "content/hospital/HospitalBuilder.h"
#include "content/hospital/People.h"
#include "content/hospital/PoolKinds.h"
#include "content/hospital/Services.h"
#include "core/Pool.h"
#include "engine/Physics.h"
#include "engine/Stage.h"
#include "floor/Patient.h"
#include "floor/SideMissionManager.h"
#include "mechanics/HandStackBase.h"
#include "mechanics/PlayerBase.h"
#include "mechanics/ProgressBase.h"
#include "mechanics/Storage.h"
#include "mechanics/WalletBase.h"
#include "rooms/Room.h"

TEST_CASE("what patients wish for follows the hospital's level") {
    using enum SideMissionManager::MissionType;
    using Wishes = std::vector<SideMissionManager::MissionType>;
    struct {
        int hospital, level;
        bool hasFive, hasTen;
        Wishes wishes;
    } cases[] = {
        {0, 2, false, false, {Electric, Electric}},
        {0, 4, false, false, {Food, Electric, Food}},
        {0, 5, true, false, {Pill, Food, Electric, Pill}},
        {1, 1, false, false, {Cream, Cream}},
        {1, 4, false, false, {Perfume, Cream}},
        {1, 6, true, false, {Pill, Perfume, Cream, Pill}},
        {1, 9, true, true, {Mirror, Pill, Perfume, Cream, Mirror}},
        {1, 12, true, false, {Mirror, Perfume, Cream}},
    };
    for (const auto& c : cases) {
        CAPTURE(c.hospital);
        CAPTURE(c.level);
        Stage stage;
        AddServices(c.hospital);
        Hospital().SetIndex(c.hospital);
        auto& missions = Stage::Put("Missions").Add<SideMissionManager>();
        if (c.hasFive) missions.Star5Enables = Stage::Put("Five");
        if (c.hasTen) missions.Star10Enables = Stage::Put("Ten");
        Hospital().Progress().currentLevel = c.level;
        Wishes wishes;
        while (wishes.size() < c.wishes.size()) wishes.push_back(missions.SelectMission());
        CHECK(wishes == c.wishes);
        Hospital().SetIndex(0);
    }
}

namespace {
void BuildWard() {
    HudView hud = AddServices(0);
    AddPool();
    HospitalBuilder builder(0);
    builder.AddRoom({"C1", SlotUse::Room, 1, 0, 10});
    AddPlayer({0, 0, 20}, hud.joystick);
    SceneObject& dropPoint = SceneObject::Make("DropPoint");
    Collider::AddSphere(dropPoint, 0.8f);
    dropPoint.Hide();
    SceneObject::Make("Missions").Add<SideMissionManager>().dropPointTemplate = dropPoint;
}
}  // namespace

TEST_CASE("who brings what a patient wishes for earns a star and some money") {
    Stage stage;
    World::Get().OpenNow({1, "ThematicHospitalSceneControl", BuildWard});
    Stage::Wait(1);
    SideMissionManager& missions = *SideMissionManager::Instance();
    Room& room = *World::Get().FindFirst<Room>();
    Patient& patient = *Pool::Instance()->Get<Patient>("Patient");
    patient.SetPatientType(room.roomType);
    missions.Run(missions.SideMission(room, patient));
    Stage::Wait(7);
    REQUIRE(missions.currentMissionTransform);
    CHECK(missions.sideMissionStarted);

    int money = Hospital().Wallet().totalCurrency;
    float stars = Hospital().Progress().currentStar;
    Storage& hand = *Hospital().Hand().handStorage;
    hand.Take(Pool::Instance()->Get("Battery"));
    hand.Take(Pool::Instance()->Get("Electric"));
    Hospital().Player().PutAt(missions.currentMissionTransform->Position());
    Stage::Wait(4);
    CHECK_FALSE(missions.sideMissionStarted);
    CHECK(hand.Count() == 1);
    CHECK(Hospital().Wallet().totalCurrency == money + 500);
    CHECK(Hospital().Progress().currentStar == stars + 1);
}
