#include "content/hospital/PoolKinds.h"
#include "content/hospital/Services.h"
#include "content/hospital/areas/HairDyeSalon.h"
#include "content/hospital/people/People.h"
#include "content/patients/PatientRecords.h"
#include "engine/Stage.h"
#include "engine/drawing/ModelView.h"
#include "floor/Patient.h"
#include "floor/PlayerStorageManage.h"
#include "mechanics/money/Storage.h"
#include "mechanics/player/PlayerBase.h"
#include "people/Figure.h"
#include "services/GameTables.h"
#include "services/Pool.h"
#include "stations/HairDyeCustomer.h"
#include "stations/HairDyeCustomerPoint.h"
#include "stations/HairDyeHelper.h"
#include "stations/HairDyeStation.h"
#include "stations/HairDyeStorage.h"

namespace {
using enum DyeType;

// The salon with a full stock, and a player outside. Nobody is hired.
struct Salon : Stage {
    Salon() {
        OpenTables({"Rewards"});
        HudView hud = AddServices(1);
        AddPool();
        station = AddHairDyeSalon(Put("Stage"));
        station->invitesCustomers = false;
        helper = station->Object().Parent()->GetBelow<HairDyeHelper>(true);
        helper->Object().Hide();
        point = station->hairDyeCustomerPoint;
        AddPlayer(kOutside, hud.joystick);
        Wait(3);
    }
    ~Salon() { Hospital().SetIndex(0); }

    HairDyeStorage& Shelf(DyeType dye) const { return *helper->CorrectStorage(dye); }
    static PlayerStorageManage& Hands() { return *PlayerStorageManage::Instance(); }
    static void StandAt(Vector3 place, double seconds = 1.1) {
        Hospital().Player().PutAt(place);
        Wait(seconds);
    }
    void Fetch(std::vector<DyeType> shelves) const {
        for (DyeType dye : shelves) StandAt(Shelf(dye).takePoint->Position());
    }
    void HandOver() const { StandAt(point->Object().Position(), 0.5); }

    Ref<HairDyeCustomer> Invite(DyeType need) const { return station->SpawnPatientForTutorial(need); }
    void WaitForGuest() const {
        for (int second = 0; second < 30 && !point->IsSomebodyWaiting(); second++) Wait(1);
        REQUIRE(point->IsSomebodyWaiting());
    }
    bool IsSeated(const Ref<HairDyeCustomer>& customer) const { return point->currentCustomer == customer; }

    static constexpr Vector3 kOutside{-18, 0, -13};
    Ref<HairDyeStation> station;
    Ref<HairDyeHelper> helper;
    Ref<HairDyeCustomerPoint> point;
};
}  // namespace

TEST_CASE_FIXTURE(Salon, "bottles are mixed into every colour") {
    struct {
        const char* story;
        std::vector<DyeType> shelves;
        DyeType result;
    } cases[] = {
        {"as it stands on the shelf", {BlueDye}, BlueDye},
        {"orange", {YellowDye, RedDye}, OrangeDye},
        {"orange the other way round", {RedDye, YellowDye}, OrangeDye},
        {"green", {YellowDye, BlueDye}, GreenDye},
        {"green the other way round", {BlueDye, YellowDye}, GreenDye},
        {"violet", {RedDye, BlueDye}, VioletDye},
        {"violet the other way round", {BlueDye, RedDye}, VioletDye},
        {"black from orange", {YellowDye, RedDye, BlueDye}, BlackDye},
        {"black from green", {YellowDye, BlueDye, RedDye}, BlackDye},
        {"black from violet", {RedDye, BlueDye, YellowDye}, BlackDye},
        {"no colour goes in twice", {RedDye, YellowDye, RedDye}, OrangeDye},
    };
    for (auto& c : cases) {
        CAPTURE(c.story);
        Fetch(c.shelves);
        CHECK(Hands().currentDye == c.result);
        REQUIRE(Hands().handStorage->Count() == 1);
        CHECK(Hands().currentDyeTransform->Child(int(c.result))->IsShown());
        StandAt(kOutside, 0.1);  // dye stays in the salon
        CHECK(Hands().handStorage->Count() == 0);
        CHECK(Hands().currentDye == Null);
    }
    Wait(2);
    for (DyeType dye : {YellowDye, BlueDye, RedDye}) CHECK(Shelf(dye).myStorage->Count() == 12);
    CHECK(Pool::Instance()->Taken->Find("HairDye") == nullptr);  // none is lost
}

TEST_CASE_FIXTURE(Salon, "a hand that is full of other things makes room for a bottle") {
    for (const char* item : {"Battery", "Syringe", "Battery"})
        Hands().handStorage->Take(Pool::Instance()->Get(item));
    Fetch({RedDye});
    CHECK(Hands().currentDye == RedDye);
    CHECK(Hands().handStorage->Count() == 3);
    CHECK(Hands().FindCarried("Syringe"));
}

TEST_CASE_FIXTURE(Salon, "a wrong colour is paid like the right one, but pleases nobody") {
    for (DyeType brought : {GreenDye, RedDye}) {
        CAPTURE(int(brought));
        Ref<HairDyeCustomer> customer = Invite(GreenDye);
        Color before = customer->HairColor();
        WaitForGuest();
        CHECK(station->orderSign->IsShown());
        CHECK(station->orderImage->ColorOf("dye") == station->GetOrderColor(GreenDye));
        HandOver();  // with empty hands
        CHECK(point->IsSomebodyWaiting());

        Fetch(brought == RedDye ? std::vector{RedDye} : std::vector{BlueDye, YellowDye});
        HandOver();
        CHECK(point->itemDroped);
        CHECK(point->defaultColor == before);
        CHECK(customer->HairColor() == station->GetOrderColor(brought));
        StandAt(kOutside, 4);
        CHECK_FALSE(station->orderSign->IsShown());
        CHECK(station->moneyStorage->Count() == 3);
        CHECK((customer->figure->standing == Pose::Sad) == (brought == RedDye));
        Wait(30);
        CHECK_FALSE(customer->IsActive());
        station->moneyStorage->SendBackAllObjects();
    }
}

TEST_CASE_FIXTURE(Salon, "the line moves up, whoever is taken out of it") {
    std::vector<Ref<HairDyeCustomer>> guests;
    for (int i = 0; i < 4; i++) guests.push_back(Invite(RedDye));
    CHECK_FALSE(station->ThereIsSpaceInLine());
    Wait(15);
    CHECK(IsSeated(guests[0]));
    CHECK(station->waitingCustomers.Count() == 3);
    for (int place = 0; place < 3; place++) {
        const HairDyeCustomer& reader = *guests[size_t(place) + 1];
        Vector3 rug = station->waitingCustomers.PointOf(place)->Position();
        CHECK(glm::distance(reader.Object().Position(), rug) < 0.05f);
        CHECK(reader.newsPaper->IsShown());
    }

    guests[2]->RemovePatient();  // from the middle of the line
    Wait(3);
    CHECK(station->waitingCustomers.Count() == 2);
    Vector3 second = station->waitingCustomers.PointOf(1)->Position();
    CHECK(glm::distance(guests[3]->Object().Position(), second) < 0.05f);

    guests[0]->RemovePatient();  // out of the chair
    Wait(6);
    CHECK(IsSeated(guests[1]));

    Fetch({RedDye});
    Hospital().Player().PutAt(point->Object().Position());
    Wait(0.1);
    guests[1]->RemovePatient();  // while the bottle is in the air
    Wait(6);
    CHECK(IsSeated(guests[3]));
    CHECK_FALSE(point->itemDroped);
    Fetch({RedDye});
    HandOver();
    CHECK(point->itemDroped);
}

TEST_CASE_FIXTURE(Salon, "who works here serves every order, and leaves a guest to a quicker player") {
    helper->Object().Show();
    for (int order = 0; order < int(Null); order++) {
        CAPTURE(order);
        Ref<HairDyeCustomer> customer = Invite(DyeType(order));
        WaitForGuest();
        for (int second = 0; second < 30 && !point->itemDroped; second++) Wait(1);
        REQUIRE(point->itemDroped);
        CHECK(customer->HairColor() == station->GetOrderColor(DyeType(order)));
        Wait(4);
    }
    station->moneyStorage->SendBackAllObjects();

    Invite(BlackDye);
    Ref<HairDyeCustomer> next = Invite(YellowDye);
    WaitForGuest();
    Fetch({RedDye});
    HandOver();
    REQUIRE(point->itemDroped);
    for (int second = 0; second < 30 && !IsSeated(next); second++) Wait(1);
    for (int second = 0; second < 30 && IsSeated(next); second++) Wait(1);
    CHECK(next->HairColor() == station->GetOrderColor(YellowDye));  // not what was mixed for the last guest
    CHECK(helper->helperStorage->Count() == 0);
}

TEST_CASE_FIXTURE(Salon, "a treated patient goes home with new hair and comes back with their own") {
    auto& patient = *Pool::Instance()->Get<Patient>("Patient");
    patient.patientTypes = PatientRecords(1);
    patient.SetPatientType(Patient::Type::Breast);
    patient.Object().SetPosition(kOutside);
    SceneObject& exit = Put("Exit");
    exit.SetPosition(kOutside);
    patient.exitPoint = exit;
    REQUIRE(patient.hairDyeCustomer);
    patient.hairDyeCustomer->SetCustomerNeed(YellowDye);
    station->SendCustomerHere(*patient.hairDyeCustomer);
    WaitForGuest();
    Fetch({YellowDye});
    HandOver();
    CHECK(patient.Look().hairColor == station->GetOrderColor(YellowDye));
    Wait(30);
    CHECK_FALSE(patient.IsActive());
    CHECK(patient.hairDyeCustomer);
    CHECK(patient.Look().hairColor == patient.currentPatientType.look.hairColor);
}
