#include "content/hospital/areas/Annexes.h"

#include "content/furniture/EmergencyRoom.h"
#include "content/furniture/Outdoors.h"
#include "content/hospital/HospitalBuilder.h"
#include "content/hospital/ground/TakesPlaceOf.h"

using namespace FloorPlan;

namespace {
// A place beside the hall, seen from there.
struct Block {
    const char* name;
    const Area& area;
    float side;  // -1 in the west, 1 in the east

    float Outside() const { return side < 0 ? area.west : area.east; }
    float FacingHall() const { return side * -90; }
};
constexpr Block kWest{"WestBlock", kWestBlock, -1}, kEast{"EastBlock", kEastBlock, 1};

SceneObject& AddClosedBlock(HospitalBuilder& builder, const Block& block) {
    constexpr float kDoor = 22.45f;
    SceneObject& object = SceneObject::Make(block.name, &builder.StageRoot(0));
    Model flowers;
    flowers.Add(FlowerBox({kCoral, kHallFloor}), glm::scale(Matrix4(1), {1.32f, 0.9f, 2.2f}));
    Vector3 door{block.side * kDoor, 0, (kBlockDoorSouth + kBlockDoorNorth) / 2};
    HospitalBuilder::AddSolid(object, "Flowers", std::move(flowers), door, 90);
    return object;
}

void AddCarPark(HospitalBuilder& builder, const Block& block) {
    constexpr int kPlaces = 3;
    constexpr float kGateSouth = -15, kGateNorth = -12, kCarFromMiddle = 4.7f;
    const Area& area = block.area;
    float outside = block.Outside(), towardsHall = block.FacingHall();
    builder.AddOuterWall({outside, 0, area.south}, {outside, 0, kGateSouth});
    builder.AddOuterWall({outside, 0, kGateNorth}, {outside, 0, area.north});
    SceneObject& park = AddClosedBlock(builder, block);
    HospitalBuilder::AddModel(park, "Ground", ParkingYard(area.Size(), kPlaces), area.Center(),
                              90 + towardsHall);
    Vector3 middle = area.Center() - Vector3(block.side * kCarFromMiddle, 0, 0);
    HospitalBuilder::AddSolid(park, "Ambulance", Ambulance(), middle + Vector3(0, 0, 3), towardsHall);
    HospitalBuilder::AddSolid(park, "Car", Car(block.side < 0 ? kMint : kLilac), middle, towardsHall);
    HospitalBuilder::AddWall(park, {outside, 0, kGateSouth}, {outside, 0, kGateNorth});  // from the street
    SceneObject& gate = HospitalBuilder::AddPoint(park, "Gate", {outside, 0, -14.8f}, 90);
    HospitalBuilder::AddModel(gate, "Post", BarrierPost());
    HospitalBuilder::AddModel(gate, "Arm", BarrierArm(2.7f), {0, 0.8f, -0.26f}, 180);
}

// Blossoming trees and benches around a meadow. Nobody comes in yet.
void AddGarden(HospitalBuilder& builder, const Block& block) {
    const Area& area = block.area;
    builder.AddOuterWall({block.Outside(), 0, area.south}, {block.Outside(), 0, area.north});
    SceneObject& garden = AddClosedBlock(builder, block);
    auto add = [&](const char* name, Model model, float east, float north, float high = 0) {
        HospitalBuilder::AddModel(garden, name, std::move(model), area.Center() + Vector3(east, high, north));
    };
    add("Lawn", Lawn(area.Size()), 0, 0);
    for (int i = 0; i < 4; i++) {
        float x = -5.7f + 3.8f * float(i);
        add("Tree", Tree(2), x, 2.9f - 0.4f * float(i % 2));
        if (i > 0) add("Flowers", FlowerBed(2.2f), x - 1.9f, 2.6f);
        add("Flowers", FlowerBed(2.2f), x, -2);
        add("Daisies", Daisies(), x + 1.2f, -0.2f + 0.5f * float(i % 2));
    }
    for (float x : {-3.8f, 3.8f}) add("Bench", Bench(), x, 1.3f);
    add("Hedge", Hedge(area.Size().x - 1), 0, -3.6f);
}
}  // namespace

void AddEastCarPark(HospitalBuilder& builder) { AddCarPark(builder, kEast); }
void AddWestGarden(HospitalBuilder& builder) { AddGarden(builder, kWest); }
void AddEastGarden(HospitalBuilder& builder) { AddGarden(builder, kEast); }

void TakeOverBlock(HospitalBuilder& builder, Wing side, SceneObject& area) {
    SceneObject* before = builder.StageRoot(0).Child(side == Wing::West ? kWest.name : kEast.name);
    area.Add<TakesPlaceOf>(std::vector<Ref<SceneObject>>{before});
}

void AddNorthRooms(HospitalBuilder& builder) {
    constexpr float kCorridorSide = 9, kBetweenRooms = 7, kHalfWall = 0.2f;
    constexpr Area kHall = kNorthHall;
    for (float side : {-1.0f, 1.0f}) {
        float end = side < 0 ? kHall.west : kHall.east;
        builder.AddOuterWall({end, 0, kHall.south}, {end, 0, kHall.north});
        builder.AddOuterWall({end, 0, kHall.south}, {side * kCorridorSide, 0, kHall.south}, kLowWall);
    }
    for (float x : {-kBetweenRooms, 0.0f, kBetweenRooms})
        builder.AddThickWall({x - kHalfWall, x + kHalfWall, kHall.north, kHall.north + kRoomSize.y});
}
