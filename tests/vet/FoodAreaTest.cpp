#include "content/hospital/people/People.h"
#include "content/veterinary/FoodCorner.h"
#include "content/veterinary/PetPatients.h"
#include "content/veterinary/PetPlayer.h"
#include "content/veterinary/PetServices.h"
#include "engine/Animator.h"
#include "engine/Stage.h"
#include "engine/drawing/CameraBrain.h"
#include "engine/interface/Label.h"
#include "engine/interface/Screen.h"
#include "mechanics/money/Storage.h"
#include "mechanics/player/HandStackBase.h"
#include "mechanics/player/PlayerBase.h"
#include "services/CurrentHospital.h"
#include "services/Pool.h"
#include "services/database/DatabaseController.h"
#include "vet/floor/areas/FoodAreaVet.h"
#include "vet/floor/areas/FoodTableVet.h"
#include "vet/floor/rooms/RoomObjectVet.h"
#include "vet/floor/rooms/RoomVet.h"
#include "vet/floor/rooms/SurgeryPointVet.h"

namespace {
constexpr auto kFish = FoodTableVet::kFish, kSteak = FoodTableVet::kSteak;

struct FoodCorner : Stage {
    FoodCorner() {
        Quillon::Extensions::Database::DatabaseController::Open();
        World::Get().OpenNow({1, "Hospital", [] {
                                  AddPetPlayer(AddPetServices(kVeterinaryHospital));
                                  AddPetPool();
                                  AddDiner(SceneObject::Make("Stage"));
                              }});
        Frame();
        area = FoodAreaVet::Instance();
        SceneObject& closed = Put("Closed");  // nobody comes to life there
        closed.Hide();
        room = Put("Room", &closed).Add<RoomVet>();
    }
    // None: they have to go home.
    PatientVet* Invite() {
        auto* patient = Pool::Borrow<PatientVet>("PatientVet");
        patient->setNormalPatient();
        patient->Object().SetPosition({22, 0, -13});
        patient->exitPoint = Put("Exit");
        patient->exitPoint->SetPosition({20, 0, -13});
        if (area->Invite(*patient, *room)) return patient;
        patient->RemovePatient();
        return nullptr;
    }
    void ServeAll() {
        for (auto& table : area->tables)
            for (std::string_view dish : FoodTableVet::kDishes)
                for (int left = table->Wanted(dish); left > 0; left--)
                    table->ServeByWaiter(*Pool::Borrow(dish));
    }
    bool IsEmpty() const {
        for (auto& table : area->tables)
            if (table->isFull || !table->IsDinnerReady() || table->panel1.object->IsShown() ||
                table->panel2.object->IsShown())
                return false;
        return area->lineCount == 0 && area->patientsInLine.Count() == 0;
    }

    Ref<FoodAreaVet> area;
    Ref<RoomVet> room;
};

int SittingTogether(const std::vector<PatientVet*>& guests) {
    int pairs = 0;
    for (const PatientVet* one : guests)
        for (const PatientVet* other : guests)
            pairs += one < other && one->animator->Flag("sit") && other->animator->Flag("sit") &&
                     glm::distance(one->Object().Position(), other->Object().Position()) < 1;
    return pairs;
}
}  // namespace

TEST_CASE("six guests find a place, the seventh goes home, and all are back in time") {
    FoodCorner corner;
    Pool& pool = *Pool::Instance();
    auto ready = [&] { return pool.CountOf("PatientVet") + pool.CountOf("DestinationFlag"); };
    int atFirst = ready();
    std::vector<PatientVet*> guests;
    for (int i = 0; i < 6; i++) guests.push_back(corner.Invite());
    CHECK(std::ranges::count(guests, nullptr) == 0);
    CHECK(corner.Invite() == nullptr);
    corner.Wait(15);
    CHECK(corner.area->patientsInLine.Count() == 3);
    CHECK(corner.area->GetEmptyTable() == nullptr);

    corner.area->tables[0]->moneyStorage->maxCapacity = 1;  // and soon full
    int onOneStool = 0;
    for (int second = 0; second < 60; second++) {
        corner.ServeAll();
        corner.Wait(1);
        onOneStool += SittingTogether(guests);
    }
    CHECK(onOneStool == 0);
    CHECK(corner.IsEmpty());
    CHECK(ready() == atFirst);
}

TEST_CASE("a table is free again, whenever its guest is taken away") {
    for (double seconds : {0.5, 8.0, 11.0, 12.5, 14.0}) {
        CAPTURE(seconds);
        FoodCorner corner;
        std::vector<PatientVet*> guests;
        for (int i = 0; i < 5; i++) guests.push_back(corner.Invite());
        corner.Wait(std::min(seconds, 10.0));
        if (seconds > 10) corner.ServeAll();
        corner.Wait(std::max(seconds - 10, 0.0));
        for (PatientVet* guest : guests) guest->RemovePatient();
        corner.Wait(1);
        CHECK(corner.IsEmpty());
    }
}

TEST_CASE("the player hands over what is wanted, and keeps the rest") {
    FoodCorner corner;
    FoodTableVet& table = *corner.area->tables[0];
    Storage& hand = *Hospital().Hand().handStorage;
    hand.maxCapacity = 4;
    for (std::string_view dish : {kFish, kFish, kSteak, kFish}) hand.Take(Pool::Borrow(dish));
    table.Order(kFish, 1, 2);
    CHECK(table.panel2.object->IsShown());
    table.GetItemForOrder();
    CHECK(hand.Count() == 2);
    CHECK(Hospital().Hand().CountCarried(kFish) == 2);
    CHECK_FALSE(table.IsDinnerReady());
    CHECK_FALSE(table.panel2.object->IsShown());
    CHECK(table.panel1.object->IsShown());
    CHECK(table.panel1.lines[0].count->text == "x1");
}

TEST_CASE("who waits at a table with full hands serves the guest as soon as they have ordered") {
    FoodCorner corner;
    Storage& hand = *Hospital().Hand().handStorage;
    hand.maxCapacity = 4;
    for (std::string_view dish : {kFish, kFish, kSteak, kSteak}) hand.Take(Pool::Borrow(dish));
    corner.Invite();
    FoodTableVet* table = nullptr;
    for (auto& one : corner.area->tables)
        if (one->isFull) table = one.Get();
    REQUIRE(table);
    Hospital().Player().PutAt(table->servingPlace->Position());
    while (table->IsDinnerReady()) corner.Frame();
    corner.Wait(1);
    CHECK(table->IsDinnerReady());
    CHECK(hand.Count() < 4);
}

TEST_CASE("a fish is worth two notes and a steak one, as far as there is room") {
    struct {
        int fish, steak, room, notes;
    } cases[] = {{2, 1, 12, 5}, {2, 1, 3, 3}, {0, 2, 12, 2}};
    for (auto& c : cases) {
        CAPTURE(c.room);
        FoodCorner corner;
        FoodTableVet& table = *corner.area->tables[0];
        table.moneyStorage->maxCapacity = c.room;
        table.Order(kFish, c.fish, c.steak);
        table.SpawnMoney({});
        CHECK(table.moneyStorage->Count() == c.notes);
    }
}

TEST_CASE("whoever takes dishes from a shelf sees all orders, also on a phone on its side") {
    FoodCorner corner;
    SceneObject& player = Hospital().Player().Object();
    auto stand = [&](Vector3 place) { player.SetPosition(place), corner.Wait(3); };
    stand({10, 1, -17});
    float usual = CameraBrain::Instance()->ToView(player.Position()).y;
    for (Vector2 pixels : {Vector2(1280, 720), Vector2(844, 390), Vector2(720, 1280)}) {
        CAPTURE(pixels.x);
        Screen::pixels = pixels;
        stand({24.9f, 1, -17.1f});
        float purse = Screen::IsPortrait() ? 0.16f : 0.2f;  // reaches as far down
        for (const Ref<FoodTableVet>& table : corner.area->tables)
            CHECK(CameraBrain::Instance()->ToView(table->panel1.object->Position()).y > purse);
        CHECK(CameraBrain::Instance()->ToView(player.Position()).y < 0.85f);
        stand({10, 1, -17});  // outside it is seen as ever
        CHECK(CameraBrain::Instance()->ToView(player.Position()).y == doctest::Approx(usual).epsilon(0.01));
    }
    Screen::pixels = {720, 1280};
}
