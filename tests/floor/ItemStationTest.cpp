#include "content/hospital/PoolKinds.h"
#include "content/hospital/Services.h"
#include "content/hospital/people/People.h"
#include "engine/Animator.h"
#include "engine/Physics.h"
#include "engine/Stage.h"
#include "floor/ItemStation.h"
#include "floor/PlayerStorageManage.h"
#include "mechanics/money/Storage.h"
#include "mechanics/player/PlayerBase.h"
#include "services/Pool.h"

namespace {
struct StoreRoom : Stage {
    StoreRoom() {
        HudView hud = AddServices(0);
        AddPool();
        AddPlayer({5, 0, 0}, hud.joystick);
        SceneObject& object = Put("Station");
        Collider::AddBox(object, {2, 1, 2});
        SceneObject& places = Put("Places", &object);
        for (int i = 0; i < 8; i++) Put("Place", &places);
        auto& stock = object.Add<Storage>();
        stock.is_Grid = true;
        stock.maxCapacity = 8;
        stock.SpawnPoints = places;
        station = &object.Add<ItemStation>();
        station->itemName = "Battery";
        station->myStorage = stock;
        station->spawnTransform = object;
        Wait(0.5);
    }
    static void StandAt(float x) { Hospital().Player().PutAt({x, 0, 0}); }
    static Storage& Hand() { return *Hospital().Hand().handStorage; }
    static int Carried(std::string_view name) {
        int count = 0;
        for (const auto& one : Hand().storedObjects) count += one && one->Name() == name;
        return count;
    }
    ItemStation* station;
};
}  // namespace

TEST_CASE("who stands still at a station gets one thing after the other") {
    StoreRoom store;
    CHECK(store.station->myStorage->Count() == 8);
    store.StandAt(0);
    Stage::Wait(0.7);
    CHECK(store.Hand().Count() == 0);
    CHECK(Hospital().Player().playerBusy);
    Stage::Wait(0.2);
    CHECK(store.Hand().Count() == 1);
    CHECK(Hospital().Hand().animator->isRigOn);
    Stage::Wait(0.8);
    CHECK(store.Hand().Count() == 2);
    Stage::Wait(3);
    CHECK(store.Hand().Count() == 3);  // both hands full

    store.StandAt(5);
    Stage::Wait(1.5);
    CHECK_FALSE(Hospital().Player().playerBusy);
    CHECK(store.station->myStorage->Count() == 8);  // it fills up again
}

TEST_CASE("full hands give up what they got elsewhere") {
    StoreRoom store;
    for (const char* item : {"Syringe", "Battery", "Syringe"}) store.Hand().Take(Pool::Instance()->Get(item));
    store.StandAt(0);
    Stage::Wait(4);
    CHECK(store.Carried("Battery") == 3);
    CHECK(store.Carried("Syringe") == 0);
    CHECK(store.Hand().storedCount == 3);
}
