#include "content/hospital/PoolKinds.h"
#include "content/hospital/Services.h"
#include "content/hospital/areas/Tanning.h"
#include "content/hospital/people/People.h"
#include "content/patients/PatientRecords.h"
#include "engine/NavAgent.h"
#include "engine/Stage.h"
#include "mechanics/money/Storage.h"
#include "mechanics/player/HandStackBase.h"
#include "mechanics/player/PlayerBase.h"
#include "mechanics/staff/StaffBoard.h"
#include "services/GameTables.h"
#include "services/Pool.h"
#include "stations/TanningArea.h"
#include "stations/TanningAreaBed.h"
#include "stations/TanningAreaHelper.h"

namespace {
constexpr double kWalk = 8;  // seconds, from the hall to anywhere on the beach

struct Beach : Stage {
    Beach() {
        OpenTables({"Rewards"});
        HudView hud = AddServices(0);
        AddPool();
        AddPlayer(kAway, hud.joystick);
        SceneObject& hospital = Put("Hospital");
        hospital.Hide();
        area = AddTanningBeach(hospital);
        hospital.Show();
        helper = static_cast<TanningAreaHelper*>(area->helper.Get());
        helper->Object().Hide();
        exit = Put("Exit");
        exit->SetPosition({14, 0, -13});
        Wait(1);
    }
    Patient& Welcome(Vector3 place = {21, 0, -13}) {
        auto& guest = *Pool::Instance()->Get<Patient>("Patient");
        guest.patientTypes = PatientRecords(1);
        guest.SetPatientType(Patient::Type::Dental);
        guest.Object().SetPosition(place);
        guest.exitPoint = exit;
        return guest;
    }
    // On the way to the first free bed.
    Patient& Send(Vector3 place = {21, 0, -13}) {
        Patient& guest = Welcome(place);
        area->GetCleanBed()->SendPatientThisToyVoid(guest);
        return guest;
    }
    ServiceSpot& Bed(size_t number) const { return *area->spots[number]; }
    bool StandsAt(const Patient& guest, size_t place) const {
        Vector3 towel = area->patientLine.waitPoints[place]->Position();
        return glm::distance(guest.Object().Position(), towel) < 0.1f;
    }
    void Soil(size_t number) {
        area->FillWithItem();
        Patient& guest = Welcome();
        Bed(number).SendPatientThisToyVoid(guest);
        for (int i = 0; i < 40 && Bed(number).clean; i++) Wait(0.5);
        guest.RemovePatient();
    }
    static void StandAt(Vector3 place) { Hospital().Player().PutAt(place); }
    void StandAtBed(size_t number) const { StandAt(Bed(number).patientWaitPoint->Position()); }
    static Storage& Hand() { return *Hospital().Hand().handStorage; }
    static void Carry(std::initializer_list<const char*> items) {
        for (const char* item : items) Hand().Take(Pool::Instance()->Get(item));
    }
    void BringSupplies() const {
        StandAt(area->takePoint->Position());
        Wait(0.1);
    }

    static constexpr Vector3 kAway{0, 0, -13};
    Ref<TanningArea> area;
    Ref<TanningAreaHelper> helper;
    Ref<SceneObject> exit;
};
}  // namespace

TEST_CASE_FIXTURE(Beach, "a guest pays for sun oil, lies in the sun and goes home brown") {
    area->FillWithItem();
    Patient& guest = Send();
    CHECK(Bed(0).isFull);
    CHECK(area->patientLine.Count() == 0);  // nothing to wait for
    CHECK(area->areaStorage->Count() == 7);
    Wait(kWalk + 6);
    CHECK(guest.Look().body.tan == 1);
    CHECK_FALSE(Bed(0).clean);
    CHECK_FALSE(Bed(0).isFull);
    REQUIRE(area->moneyStorage->Count() == 1);
    CHECK(area->moneyStorage->Top()->Name() == "10");
    Wait(kWalk);
    CHECK_FALSE(guest.Object().IsShown());
}

TEST_CASE_FIXTURE(Beach, "without sun oil guests wait in line, and no more than three come") {
    std::vector<Patient*> guests;
    for (int i = 0; i < 3; i++) guests.push_back(&Send({21, 0, -13 - float(i)}));
    Bed(2).isFull = false;
    CHECK(area->GetCleanBed() == nullptr);
    Bed(2).isFull = true;
    Wait(kWalk);
    for (size_t i = 0; i < 3; i++) CHECK(StandsAt(*guests[i], i));

    Carry({"Battery"});
    BringSupplies();
    Wait(1);
    CHECK(area->patientLine.Count() < 3);
    Wait(kWalk);
    CHECK(area->patientLine.Count() == 0);
    CHECK(area->areaStorage->Count() == 5);
}

TEST_CASE_FIXTURE(Beach, "who is still on the way isn't drawn along when the line moves up") {
    Send();
    Patient& late = Send(kAway);
    Wait(4);
    Vector3 before = late.Object().Position();
    area->FillWithItem();
    Wait(0.3);
    CHECK(area->patientLine.Count() == 1);
    CHECK(glm::distance(before, late.Object().Position()) < 1.5f);
}

TEST_CASE_FIXTURE(Beach, "one battery makes eight bottles, and what finds no room stays in the hands") {
    Carry({"Battery", "Syringe", "Battery"});
    BringSupplies();
    StandAt(kAway);  // it goes on without standing there
    Wait(2);
    CHECK(area->areaStorage->Count() == 8);
    REQUIRE(Hand().Count() == 2);
    CHECK(Hand().Top()->Name() == "Syringe");
    BringSupplies();
    Wait(2);
    CHECK(Hand().Count() == 2);
    area->areaStorage->SendBackAllObjects();  // the beach has run dry
    StandAt(kAway);
    Wait(0.1);
    BringSupplies();
    Wait(2);
    CHECK(area->areaStorage->Count() == 8);
}

TEST_CASE_FIXTURE(Beach, "a guest who is called away gives back bed, place and bottle") {
    struct {
        const char* story;
        bool hasOil;
        double seconds;
    } cases[] = {{"in line", false, kWalk}, {"fetching a bottle", true, 0.5}, {"on the bed", true, 5}};
    for (auto& one : cases) {
        CAPTURE(one.story);
        area->areaStorage->SendBackAllObjects();
        int bottles = Pool::Instance()->CountOf("SunOil");
        if (one.hasOil) area->FillWithItem();
        Patient& guest = Send();
        Wait(one.seconds);
        REQUIRE(Bed(0).isFull);
        guest.RemovePatient();
        CHECK_FALSE(Bed(0).isFull);
        CHECK(Bed(0).clean);
        CHECK(area->patientLine.Count() == 0);
        area->areaStorage->SendBackAllObjects();
        CHECK(Pool::Instance()->CountOf("SunOil") == bottles);
    }
}

TEST_CASE_FIXTURE(Beach, "the player cleans a bed, and goes on later where it was left") {
    constexpr double kWholeWork = 3;
    Soil(0);
    StandAtBed(0);
    Wait(1);
    StandAt(kAway);
    Wait(0.1);
    float half = Bed(0).work.progress;
    CHECK(half > 0.3f);
    Wait(5);
    CHECK(Bed(0).work.progress == half);
    StandAtBed(0);
    Wait(kWholeWork * (1 - half) - 0.2);
    CHECK_FALSE(Bed(0).clean);
    Wait(0.4);
    CHECK(Bed(0).clean);
    CHECK(area->jobs.empty());
}

TEST_CASE_FIXTURE(Beach, "the helper leaves a bed to the player, and takes over what the player leaves") {
    helper->Object().Show();
    Wait(2);
    CHECK(helper->alreadyWaiting);
    Soil(0);
    Wait(0.2);
    CHECK(helper->busy);
    StandAtBed(0);
    Wait(0.2);
    CHECK_FALSE(helper->busy);
    StandAt(kAway);
    Wait(kWalk + 2);
    CHECK(Bed(0).clean);
    CHECK(helper->alreadyWaiting);
}

TEST_CASE_FIXTURE(Beach, "every level makes the helper faster, up to the last one") {
    auto& speeds = StaffBoard::Instance()->nurseAndLoaderSpeedLevels;
    speeds = {2, 3, 4};
    helper->Object().Show();
    Wait(1);
    CHECK(helper->agent->speed == 2);
    helper->UpgradeHelper(true);
    CHECK(Store().GetInt("0helperLevel200") == 1);
    CHECK(helper->agent->speed == 3);
    Store().SetInt("0helperLevel200", 10);
    helper->SetHelperSpeed();
    CHECK(helper->agent->speed == 4);
}
