#include "content/Scenes.h"
#include "content/hospital/Services.h"
#include "engine/Stage.h"
#include "engine/Store.h"
#include "floor/FoodItemStationLevelUpListener.h"
#include "floor/ItemStation.h"
#include "floor/Patient.h"
#include "floor/SideMissionManager.h"
#include "floor/TrashPositionChanger.h"
#include "mechanics/money/PayStation.h"
#include "mechanics/money/Storage.h"
#include "mechanics/money/WalletBase.h"
#include "mechanics/player/HandStackBase.h"
#include "mechanics/player/PlayerBase.h"
#include "mechanics/progress/ProgressBase.h"
#include "rooms/Room.h"
#include "rooms/RoomManager.h"
#include "services/Pool.h"
#include "services/database/DatabaseController.h"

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
struct Ward : Stage {
    Ward() {
        Quillon::Extensions::Database::DatabaseController::Open();
        RegisterScenes();
        World::Get().OpenNow(*World::Get().FindRecipe("ThematicHospitalSceneControl"));
        Wait(1);
        missions = SideMissionManager::Instance();
        SendPatient();
    }
    void SendPatient() {
        room = RoomManager::Instance()->GetAvailableRoom();
        patient = Pool::Instance()->Get<Patient>("Patient");
        patient->SetPatientType(room->roomType);
        patient->Object().SetPosition(room->customerWayPoint->Position() + Vector3(1, 0, 0));
        patient->sideMission = true;
        room->SendPatientThisRoom(*patient, nullptr);
    }
    void FetchWish() const {
        auto& station = *missions->currentMissionSourceTransform->Get<ItemStation>();
        Hospital().Player().PutAt(station.takePoint->Position());
        Wait(3);
    }
    SideMissionManager* missions;
    Room* room;
    Patient* patient;
};
}  // namespace

TEST_CASE("who brings what a patient wishes for earns a star and some money") {
    Ward ward;
    while (!ward.missions->sideMissionStarted) Stage::Frame();
    CHECK_FALSE(ward.missions->CallPlayer());  // nobody has heard of it yet
    Stage::Wait(8);
    REQUIRE(ward.missions->sideMissionStarted);
    CHECK(ward.missions->CallPlayer());
    CHECK(ward.missions->missionPanel->IsShown());
    CHECK(ward.missions->missionNavigatorParent->IsShown());
    CHECK(ward.missions->currentMissionSourceTransform->IsShown());  // popped up before the camera
    CHECK(Store().GetInt("EmergencyTutorialX") == 1);

    int money = Hospital().Wallet().totalCurrency;
    float stars = Hospital().Progress().currentStar;
    Storage& hand = *Hospital().Hand().handStorage;
    hand.Take(Pool::Instance()->Get("Battery"));
    ward.FetchWish();
    CHECK(hand.Count() == 2);  // one is enough
    Hospital().Player().PutAt(ward.missions->currentMissionTransform->Position());
    Stage::Wait(4);
    CHECK_FALSE(ward.missions->sideMissionStarted);
    CHECK_FALSE(ward.missions->missionPanel->IsShown());
    CHECK(hand.Count() == 1);
    CHECK(Hospital().Wallet().totalCurrency == money + 500);
    CHECK(Hospital().Progress().currentStar == stars + 1);
    CHECK(ward.room->sideMissionEnd);
}

TEST_CASE("a patient who is taken away leaves the next wish to others") {
    for (double waited : {0.1, 10.0}) {
        CAPTURE(waited);
        Ward ward;
        Stage::Wait(waited);
        CHECK(ward.missions->sideMissionStarted == (waited > 1));
        ward.patient->RemovePatient();
        Stage::Wait(1);
        CHECK_FALSE(ward.missions->sideMissionStarted);
        Stage::Wait(46);
        CHECK(ward.missions->sideMissionReady);
    }
}

TEST_CASE("what still flies to a patient who is taken away doesn't fulfil the next wish") {
    Ward ward;
    Stage::Wait(10);
    ward.FetchWish();
    Storage& hand = *Hospital().Hand().handStorage;
    REQUIRE(hand.Count() == 1);
    Hospital().Player().PutAt(ward.missions->currentMissionTransform->Position());
    for (int frame = 0; frame < 60 && hand.Count() > 0; frame++) Stage::Frame();
    REQUIRE(hand.Count() == 0);
    ward.patient->RemovePatient();
    Stage::Wait(1);
    CHECK_FALSE(ward.missions->sideMissionStarted);
    CHECK_FALSE(ward.missions->missionSuccess);
}

TEST_CASE("what was fetched for a patient who is taken away leaves a hand for the next wish") {
    Ward ward;
    Stage::Wait(10);
    ward.FetchWish();
    Storage& hand = *Hospital().Hand().handStorage;
    REQUIRE(hand.Count() == 1);
    ward.patient->RemovePatient();
    Hospital().Player().PutAt({0, 0, -8});
    Stage::Wait(1);
    ward.SendPatient();
    Stage::Wait(10);
    REQUIRE(ward.missions->sideMissionStarted);
    ward.FetchWish();
    CHECK(hand.Count() == 2);
}

TEST_CASE("kitchen and bin move as the hospital grows") {
    Ward ward;
    auto& kitchen = *World::Get().FindFirst<FoodItemStationLevelUpListener>();
    auto& bin = *World::Get().FindFirst<TrashPositionChanger>();
    Hospital().Progress().OnLevelUp(5);
    Stage::Wait(0.5);
    CHECK(kitchen.Object().Position() != kitchen.targetPos);
    CHECK(bin.Object().Position() != bin.targetPos);
    Hospital().Progress().OnLevelUp(6);
    bin.controlOwnership->Finish(true);
    Stage::Wait(0.5);
    CHECK(kitchen.Object().Position() == kitchen.targetPos);
    CHECK(kitchen.chairTransform->Position() == kitchen.chairTargetLocPos);
    CHECK(bin.Object().Position() == bin.targetPos);
}
