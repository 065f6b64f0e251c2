#include "../engine/Stage.h"
#include "engine/Animator.h"
#include "engine/NavAgent.h"
#include "floor/ItemStation.h"
#include "mechanics/money/Storage.h"
#include "rooms/RoomManager.h"
#include "services/Pool.h"
#include "staff/HelperManager.h"
#include "staff/Loader.h"
#include "stations/Trash.h"
#include "stations/XRayCabin.h"
#include "stations/XRayRoom.h"

namespace {

// A store with batteries and one with tubes, a cabin for each, and somebody who carries.
struct Supplies : Stage {
    Supplies() {
        SceneObject& services = Put("Services");
        services.Hide();
        auto& pool = services.Add<Pool>();
        for (const char* item : {"Battery", "BloodTube"}) pool.AddKind(Put(item), 8);
        services.Add<RoomManager>();
        auto& board = services.Add<HelperManager>();
        board.nurseAndLoaderSpeedLevels = {4};
        board.loaderCarryLevels = {2, 4};
        services.Show();
        batteries = AddStation("Battery", {4, 0, 0});
        tubes = AddStation("BloodTube", {4, 0, 4});
        lamp = AddCabin("Battery", {-4, 0, 0});
        laboratory = AddCabin("BloodTube", {-4, 0, 4});
        loader = Hire();
    }

    static Storage& AddStock(SceneObject& object, int capacity) {
        auto& stock = object.Add<Storage>();
        stock.is_Grid = true;
        stock.maxCapacity = capacity;
        stock.SpawnPoints = Put("Places", &object);
        for (int i = 0; i < capacity; i++) Put("Place", stock.SpawnPoints.Get());
        return stock;
    }
    static ItemStation& AddStation(const char* item, Vector3 place) {
        SceneObject& object = Put("Station");
        object.SetPosition(place);
        auto& station = object.Add<ItemStation>();
        station.itemName = item;
        station.myStorage = AddStock(object, 8);
        station.spawnTransform = object;
        return station;
    }
    static XRayCabin& AddCabin(const char* item, Vector3 place) {
        SceneObject& object = Put("CabinRoom");
        auto& room = object.Add<XRayRoom>();
        SceneObject& inner = Put("Cabin", &object);
        inner.SetPosition(place);
        auto& cabin = inner.Add<XRayCabin>();
        cabin.itemName = item;
        cabin.parentRoom = room;
        cabin.customerWayPoint = cabin.waitPoint = inner;
        room.cabins = {cabin};
        return cabin;
    }
    Loader& Hire() {
        SceneObject& object = Put("Loader", &Put("Staff", &Put("Loader1")));
        object.Hide();
        object.SetPosition({0, 0, -4});
        auto& result = object.Add<Loader>();
        result.agent = object.Add<NavAgent>();
        result.animator = object.Add<Animator>();
        SceneObject& stack = Put("Stack", &object);
        result.loaderStorage = stack.Add<Storage>();
        result.loaderStorage->is_vertical = true;
        result.loaderStorage->holder = stack;
        result.stationList = {batteries, tubes};
        for (float z : {40, 4}) {
            SceneObject& bin = Put("Bin");
            bin.SetPosition({0, 0, z});
            result.bins.push_back(bin.Add<Trash>());
            result.bins.back()->zone = Put("Mark", &bin);
        }
        object.Show();
        return result;
    }

    Ref<ItemStation> batteries, tubes;
    Ref<XRayCabin> lamp, laboratory;
    Ref<Loader> loader;
};

}  // namespace

TEST_CASE_FIXTURE(Supplies, "a loader fills every cabin with what it needs, and rests with empty hands") {
    Wait(90);
    CHECK_FALSE(lamp->IsItemNeeded());
    CHECK_FALSE(laboratory->IsItemNeeded());
    CHECK(loader->alreadyWaiting);
    CHECK(loader->loaderStorage->Count() == 0);
    CHECK(loader->_trash == loader->bins[1]);  // the nearest
    // Somebody was examined.
    lamp->batteryLife -= 3;
    Wait(20);
    CHECK_FALSE(lamp->IsItemNeeded());
}

TEST_CASE_FIXTURE(Supplies, "nobody waits in front of an empty store") {
    batteries->Object().Hide();
    tubes->Object().Hide();
    Wait(30);
    CHECK(loader->alreadyWaiting);
    CHECK(glm::distance(loader->Object().Position(), Vector3(0, 0, -4)) < 0.01f);
    tubes->Object().Show();
    Wait(60);
    CHECK_FALSE(laboratory->IsItemNeeded());
    CHECK(lamp->IsItemNeeded());
}

TEST_CASE_FIXTURE(Supplies, "a better loader carries more, for good") {
    struct {
        int level, carries;
    } cases[] = {{0, 2}, {1, 4}, {7, 4}, {-3, 2}};
    for (auto& one : cases) {
        CAPTURE(one.level);
        Store().SetInt("0Loader1loaderLevel0", one.level);
        loader->SetLoaderCapacity();
        CHECK(loader->loaderStorage->maxCapacity == one.carries);
    }
}
