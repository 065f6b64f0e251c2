#include "../engine/Stage.h"
#include "content/Scenes.h"
#include "guidance/Lessons.h"
#include "mechanics/money/Storage.h"
#include "mechanics/money/WalletBase.h"
#include "mechanics/player/HandStackBase.h"
#include "mechanics/player/PlayerBase.h"
#include "mechanics/progress/ProgressBase.h"
#include "services/Pool.h"
#include "services/database/DatabaseController.h"
#include "vet/floor/patients/PatientVet.h"
#include "vet/floor/patients/SideMissionManagerVet.h"
#include "vet/floor/rooms/ItemStationVet.h"
#include "vet/floor/rooms/RoomManagerVet.h"
#include "vet/floor/rooms/RoomVet.h"

TEST_CASE("owners wish for every kind of thing that there is in turn, the newest first") {
    using enum SideMissionManagerVet::MissionType;
    struct {
        int kinds;
        std::vector<int> wishes;
    } cases[] = {
        {1, {GlassHeader, GlassHeader}},
        {2, {Ball, GlassHeader, Ball}},
        {3, {Vitamin, Ball, GlassHeader, Vitamin}},
        {4, {Spray, Vitamin, Ball, GlassHeader, Spray}},
    };
    for (const auto& c : cases) {
        CAPTURE(c.kinds);
        Stage stage;
        auto& missions = Stage::Put("Wishes").Add<SideMissionManagerVet>();
        for (int kind = 0; kind < SideMissionManagerVet::kMissions; kind++) {
            missions.unlocks.push_back(Stage::Put("Kind"));
            missions.unlocks.back()->SetActive(kind < c.kinds);
        }
        std::vector<int> wishes;
        while (wishes.size() < c.wishes.size()) wishes.push_back(missions.SelectMission());
        CHECK(wishes == c.wishes);
    }
}

namespace {
struct PetHospital : Stage {
    PetHospital() {
        Quillon::Extensions::Database::DatabaseController::Open();
        RegisterScenes();
        KnowLessons();
        World::Get().OpenNow(*World::Get().FindRecipe("VeterinaryScene"));
        for (auto* station : World::Get().FindAll<ItemStationVet>(true))
            if (station->missionStation) station->Object().Parent()->Show();  // its store is bought
        Wait(2);
        missions = SideMissionManagerVet::Instance();
    }
    PatientVet& SendSomebodyWithWish() const {
        RoomVet& room = *RoomManagerVet::Instance()->GetAvailableNormalRoom();
        PatientVet& patient = *Pool::Borrow<PatientVet>("PatientVet");
        patient.setNormalPatient();
        patient.Object().SetPosition(room.customerWayPoint->Position() + Vector3(1, 0, 0));
        patient.sideMission = true;
        room.SendPatientThisRoom(patient, nullptr);
        for (int i = 0; i < 300 && !missions->currentMissionSourceTransform; i++) Wait(0.1);
        Wait(5);
        return patient;
    }
    Ref<SideMissionManagerVet> missions;
};
}  // namespace

TEST_CASE_FIXTURE(PetHospital, "what an owner wishes for lies on its shelf alone, and is paid once") {
    SendSomebodyWithWish();
    REQUIRE(missions->sideMissionStarted);
    ItemStationVet* shelf = missions->currentMissionSourceTransform->Get<ItemStationVet>();
    Storage& hand = *Hospital().Hand().handStorage;
    for (auto* station : World::Get().FindAll<ItemStationVet>()) {
        if (!station->missionStation) continue;
        CAPTURE(station->itemName);
        CHECK(station->takePoint->IsShown() == (station == shelf));
        Hospital().Player().PutAt(station->takePoint->Position());
        Wait(2.5);
        CHECK(hand.Count() == (Hospital().Hand().FindCarried(shelf->itemName) ? 1 : 0));
    }
    CHECK(hand.Count() == 1);

    int money = Hospital().Wallet().totalCurrency;
    float stars = Hospital().Progress().currentStar;
    Hospital().Player().PutAt(missions->currentMissionTransform->Position());
    Wait(3);
    CHECK(hand.Count() == 0);
    CHECK_FALSE(missions->sideMissionStarted);
    CHECK_FALSE(shelf->takePoint->IsShown());
    CHECK(Hospital().Wallet().totalCurrency == money + 500);
    CHECK(Hospital().Progress().currentStar == stars + 1);
}

TEST_CASE_FIXTURE(PetHospital, "wishes wait for their department, and then a moment") {
    Wait(100);
    CHECK_FALSE(missions->sideMissionReady);
    missions->Unlock();
    Wait(44);
    CHECK_FALSE(missions->sideMissionReady);
    Wait(2);
    CHECK(missions->sideMissionReady);
}
