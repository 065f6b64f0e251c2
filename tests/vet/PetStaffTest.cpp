#include "content/hospital/people/People.h"
#include "content/hospital/people/Staff.h"
#include "content/veterinary/PetCabinRooms.h"
#include "content/veterinary/PetPatients.h"
#include "content/veterinary/PetServices.h"
#include "content/veterinary/PetStaff.h"
#include "content/veterinary/PetStores.h"
#include "content/veterinary/VeterinaryHospital.h"
#include "engine/Animator.h"
#include "engine/NavAgent.h"
#include "engine/Stage.h"
#include "mechanics/money/Storage.h"
#include "mechanics/progress/RunningHospital.h"
#include "mechanics/rooms/ServiceField.h"
#include "mechanics/staff/StaffBoard.h"
#include "services/Pool.h"
#include "services/database/DatabaseController.h"
#include "vet/floor/areas/FoodAreaVet.h"
#include "vet/floor/areas/FoodTableVet.h"
#include "vet/floor/rooms/ItemStationVet.h"
#include "vet/floor/rooms/RoomObjectVet.h"
#include "vet/floor/rooms/RoomVet.h"
#include "vet/floor/rooms/SurgeryPointVet.h"
#include "vet/floor/rooms/XRayRoomVet.h"
#include "vet/floor/staff/FoodAreaHelper.h"
#include "vet/floor/staff/HelperVet.h"
#include "vet/floor/staff/LoaderVet.h"

namespace {

struct PlayArea final : ServiceField {
    const ServiceGoods& Goods() const override {
        static constexpr ServiceGoods goods{.brought = "FoodBox", .stocked = "FoodStick"};
        return goods;
    }
};

struct PetFloor : Stage {
    PetFloor() {
        Quillon::Extensions::Database::DatabaseController::Open();
        World::Get().OpenNow({1, "Hospital", [] {
                                  AddPlayer({20, 0, 20}, AddPetServices(kVeterinaryHospital).joystick);
                                  AddPetPool();
                              }});
        Frame();
    }

    static Storage& AddStock(SceneObject& object, int capacity) {
        auto& stock = object.Add<Storage>();
        stock.is_vertical = true;
        stock.holder = object;
        stock.maxCapacity = capacity;
        return stock;
    }
};

// A store, an X-ray, a laboratory and somebody who carries.
struct PetSupplies : PetFloor {
    PetSupplies() {
        store = AddPetStore(kVeterinaryPlan, 1, {0, 0, 8});
        SceneObject& stage = Put("Stage");
        for (int kind : {0, 1})
            cabins.push_back(
                AddPetCabinRoom(stage, {-10.0f + 20.0f * float(kind), 0, 0}, kind + 1, kind, DoorSide::East)
                    .Get<XRayRoomVet>()
                    ->cabins[0]);
        SceneObject& staff = Put("Staff", &Put("Loader1"));
        staff.Hide();
        AddPetLoader(staff, {{0, 0, -4}, 0}, 1);
        staff.Show();
        loader = staff.GetBelow<LoaderVet>(true);
    }
    PlayArea& AddPlayArea() {
        SceneObject& object = Put("PlayArea");
        auto& field = object.Add<PlayArea>();
        field.areaStorage = AddStock(Put("Sticks", &object), 12);
        field.storageTakePoint = Put("TakePoint", &object);
        field.storageTakePoint->SetPosition({0, 0, -8});
        loader->playField = field;
        return field;
    }

    Ref<SceneObject> store;
    std::vector<Ref<XRayCabinVet>> cabins;
    Ref<LoaderVet> loader;
};

// Two shelves, two tables and a waiter.
struct Diner : PetFloor {
    Diner() {
        SceneObject& object = Put("FoodArea");
        for (float x : {-4.0f, 4.0f}) {
            SceneObject& table = Put("Table", &object);
            table.SetPosition({x, 0, 6});
            tables.push_back(table.Add<FoodTableVet>());
        }
        area = object.Add<FoodAreaVet>();
        area->fishStation = AddShelf("Fish", {-3, 0, 0});
        area->steakStation = AddShelf("Steak", {3, 0, 0});
        SceneObject& body = Put("Waiter", &Put("Staff", &Put("Waiter1")));
        body.Hide();
        waiter = body.Add<FoodAreaHelper>();
        waiter->agent = body.Add<NavAgent>();
        waiter->animator = body.Add<Animator>();
        waiter->helperStorage = AddStock(Put("Hands", &body), 2);
        body.Show();
    }
    static ItemStationVet& AddShelf(const char* dish, Vector3 place) {
        SceneObject& object = Put("Shelf");
        object.SetPosition(place);
        auto& shelf = object.Add<ItemStationVet>();
        shelf.itemName = dish;
        shelf.myStorage = AddStock(Put("Plates", &object), 4);
        shelf.spawnTransform = object;
        return shelf;
    }

    Ref<FoodAreaVet> area;
    std::vector<Ref<FoodTableVet>> tables;
    Ref<FoodAreaHelper> waiter;
};

}  // namespace

TEST_CASE("a nurse finishes her room, the nearest piece first, before she looks elsewhere") {
    PetFloor floor;
    SceneObject& closed = floor.Put("Closed");  // nobody comes to life there
    closed.Hide();
    auto addRoom = [&](std::initializer_list<float> dirtyAt) -> RoomVet& {
        auto& room = floor.Put("Room", &closed).Add<RoomVet>();
        for (float x : dirtyAt) {
            SceneObject& object = floor.Put("Puddle", &room.Object());
            object.SetPosition({x, 0, 0});
            auto& thing = object.Add<RoomObjectVet>();
            thing.cleaned = false;
            thing.parentRoom = room;
            StaffBoard::Instance()->AddJob(thing);
        }
        return room;
    };
    addRoom({3});
    RoomVet& hers = addRoom({9, 6});
    auto& nurse = floor.Put("Nurse", &closed).Add<HelperVet>();
    auto next = [&] { return StaffBoard::Instance()->LookForAJob(nurse)->Object().Position().x; };
    CHECK(next() == 3);
    nurse.currentRoom = hers;
    CHECK(next() == 6);
    nurse.isPremium = true;
    CHECK(next() == 3);
}

TEST_CASE("a pets' loader brings each cabin what it runs on, and then rests with empty hands") {
    PetSupplies floor;
    floor.Wait(120);
    for (auto& cabin : floor.cabins) {
        CAPTURE(cabin->itemName);
        CHECK(cabin->batteryLife == cabin->maxItemForCabin);
    }
    CHECK(floor.loader->alreadyWaiting);
    CHECK(floor.loader->loaderStorage->Count() == 0);
}

TEST_CASE("a play field that has run dry comes before every cabin") {
    PetSupplies floor;
    PlayArea& field = floor.AddPlayArea();
    while (field.areaStorage->Count() == 0 && Clock::Get().GameSeconds() < 60) floor.Wait(0.5);
    CHECK(field.areaStorage->Count() > 8);  // two boxes
    for (auto& cabin : floor.cabins) CHECK(cabin->IsItemNeeded());
    floor.Wait(90);
    for (auto& cabin : floor.cabins) CHECK_FALSE(cabin->IsItemNeeded());
}

TEST_CASE("a waiter serves whole orders, however many ways that takes") {
    Diner diner;
    diner.tables[0]->fishCount = 2, diner.tables[0]->steakCount = 2;
    diner.tables[1]->steakCount = 1;
    diner.Wait(60);
    for (auto& table : diner.tables) {
        CHECK(table->IsDinnerReady());
        CHECK_FALSE(table->waiterIsHere);
    }
    CHECK(diner.waiter->alreadyWaiting);
}

TEST_CASE("who is served by the player meanwhile is served again the next time") {
    Diner diner;
    diner.tables[0]->fishCount = 1;
    while (diner.waiter->CurrentFishCount() == 0) diner.Wait(0.1);
    diner.tables[0]->fishCount = 0;
    diner.Wait(10);
    CHECK_FALSE(diner.tables[0]->waiterIsHere);
    CHECK(diner.waiter->CurrentFishCount() == 1);  // for whoever comes next
    diner.tables[0]->fishCount = 1;
    diner.Wait(10);
    CHECK(diner.tables[0]->IsDinnerReady());
    CHECK(diner.waiter->CurrentFishCount() == 0);
}

TEST_CASE("nobody waits in front of an empty shelf") {
    Diner diner;
    diner.area->fishStation->Object().Hide();
    Storage& shelf = *diner.area->fishStation->myStorage;
    for (int plates = shelf.Count(); plates > 0; plates--) Pool::GiveBack(shelf.RemoveTop().Get());
    diner.tables[0]->fishCount = 1;
    diner.Wait(10);
    CHECK(diner.waiter->alreadyWaiting);
    CHECK_FALSE(diner.tables[0]->waiterIsHere);
}
