#include "content/hospital/StoreRooms.h"

#include "content/furniture/Hall.h"
#include "content/furniture/Items.h"
#include "content/furniture/RoomSets.h"
#include "content/hospital/HospitalBuilder.h"
#include "core/behaviours/OpenWhenCollide.h"
#include "engine/Physics.h"
#include "engine/Tween.h"
#include "engine/drawing/FillSprite.h"
#include "mechanics/Storage.h"
#include "services/ExtensionMethods.h"
#include "stations/Trash.h"

namespace {
constexpr Vector3 kBin{2.6f, 0, -2.2f};
constexpr Vector3 kTakeMark{0, 0, -1.2f};

FillSprite& AddRing(SceneObject& mark) {
    FillSprite& ring = SceneObject::Make("Ring", &mark, {0, 0.07f, 0}).Add<FillSprite>();
    ring.radius = 0.4f;
    ring.thickness = 0.14f;
    ExtensionMethods::SetFillAmount(ring, 1);
    ring.Object().Hide();
    return ring;
}

// The lid of a bin, on its way from one place to the other.
class MovingLid final : public Component {
public:
    MovingLid(float from, float to) : from(FromEuler({0, 0, from})), to(FromEuler({0, 0, to})) {}

    void OnShown() override {
        Object().SetLocalRotation(from);
        LocalRotateTo(Object(), to, 0.25).With(Ease::OutBack);
    }

private:
    Quaternion from, to;
};

SceneObject& AddLid(SceneObject& bin, float from, float to) {
    SceneObject& lid = HospitalBuilder::AddModel(bin, "Lid", BinLid(), {-0.39f, 0.76f, 0});
    lid.Add<MovingLid>(from, to);
    return lid;
}

}  // namespace

SceneObject& AddBin(SceneObject& parent, Vector3 place) {
    constexpr float kZone = 1.1f;
    SceneObject& bin = HospitalBuilder::AddSolid(parent, "Bin", TrashBin(), place);
    SceneObject& zone = HospitalBuilder::AddModel(bin, "Zone", DeskZone(kZone, kSteel), {0, 0, 1});
    Collider::AddBox(zone, {kZone, 1, kZone});
    bin.Add<Trash>().zone = zone;
    constexpr float kOpenDegrees = 75;
    SceneObject &shut = AddLid(bin, kOpenDegrees, 0), &open = AddLid(bin, 0, kOpenDegrees);
    open.Hide();
    auto& opener = bin.Add<OpenWhenCollide>();
    opener.opens = {open}, opener.closes = {shut};
    return bin;
}

ItemStation& AddStation(SceneObject& parent, const StationPlan& plan) {
    std::string item(ItemStation::NameOf(plan.item));
    SceneObject& object = SceneObject::Make(item + "Station", &parent, plan.place);
    HospitalBuilder::AddSolid(object, "Counter", ItemCounter(item));
    Collider::AddBox(object, {1.4f, 1, 1.2f}, kTakeMark + Vector3(0, 0.5f, 0));

    SceneObject& places = SceneObject::Make("Places", &object);
    for (Vector3 slot : StationSlots(plan.capacity)) SceneObject::Make("Place", &places, slot);
    auto& stock = object.Add<Storage>();
    stock.is_Grid = true;
    stock.maxCapacity = plan.capacity;
    stock.SpawnPoints = places;

    auto& station = object.Add<ItemStation>();
    station.index = plan.index;
    station.type = plan.item;
    station.itemName = item;
    station.myStorage = stock;
    station.spawnTransform = SceneObject::Make("Hatch", &object, {0, 1.2f, 0.3f});
    station.takePoint =
        HospitalBuilder::AddModel(object, "TakeMark", DeskZone(1.1f, ItemColor(item)), kTakeMark);
    station.fillImage = AddRing(*station.takePoint);
    return station;
}

SceneObject& AddStoreRoom(int number, Vector3 center, std::span<const StationPlan> plans) {
    SceneObject& room = SceneObject::Make("StoreRoom" + std::to_string(number), nullptr, center);
    SceneObject& stations = SceneObject::Make("Stations", &room);
    for (const StationPlan& plan : plans) AddStation(stations, plan);
    AddBin(room, kBin);
    // Who leaves with full hands is told where to go.
    SceneObject& inside = SceneObject::Make("Inside", &room);
    inside.SetLayer(Layer::CabinIndicator);
    Collider::AddBox(inside, {kRoomSize.x, 1, kRoomSize.y});
    return room;
}
