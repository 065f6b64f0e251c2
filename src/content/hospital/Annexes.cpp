#include "content/hospital/Annexes.h"

#include "content/furniture/EmergencyRoom.h"
#include "content/furniture/Hall.h"
#include "content/furniture/Outdoors.h"
#include "content/hospital/HospitalBuilder.h"
#include "content/hospital/TakesPlaceOf.h"

using namespace FloorPlan;

namespace {
const char* BlockName(Wing side) { return side == Wing::West ? "WestBlock" : "EastBlock"; }

void AddCarPark(HospitalBuilder& builder, Wing wing) {
    constexpr int kPlaces = 3;
    constexpr float kDoor = 22.45f, kGateSouth = -15, kGateNorth = -12, kCarFromMiddle = 4.7f;
    const Area& block = wing == Wing::West ? kWestBlock : kEastBlock;
    float side = wing == Wing::West ? -1.0f : 1.0f, outside = side * kEastBlock.east;
    float towardsHall = side * -90;
    SceneObject& walls = SceneObject::Make("BlockWalls", &builder.Building());
    builder.AddOuterWall(walls, {outside, 0, block.south}, {outside, 0, kGateSouth});
    builder.AddOuterWall(walls, {outside, 0, kGateNorth}, {outside, 0, block.north});
    SceneObject& park = SceneObject::Make(BlockName(wing), &builder.StageRoot(0));
    HospitalBuilder::AddModel(park, "Ground", ParkingYard(block.Size(), kPlaces), block.Center(),
                              90 + towardsHall);
    Vector3 middle = block.Center() - Vector3(side * kCarFromMiddle, 0, 0);
    HospitalBuilder::AddSolid(park, "Ambulance", Ambulance(), middle + Vector3(0, 0, 3), towardsHall);
    HospitalBuilder::AddSolid(park, "Car", Car(side < 0 ? kMint : kLilac), middle, towardsHall);
    Model flowers;
    flowers.Add(FlowerBox({kCoral, kHallFloor}), glm::scale(Matrix4(1), {1.32f, 0.9f, 2.2f}));
    HospitalBuilder::AddSolid(park, "Flowers", std::move(flowers), {side * kDoor, 0, -15.5f}, 90);
    HospitalBuilder::AddWall(park, {outside, 0, kGateSouth}, {outside, 0, kGateNorth});  // from the street
    SceneObject& gate = HospitalBuilder::AddPoint(park, "Gate", {outside, 0, -14.8f}, 90);
    HospitalBuilder::AddModel(gate, "Post", BarrierPost());
    HospitalBuilder::AddModel(gate, "Arm", BarrierArm(2.7f), {0, 0.8f, -0.26f}, 180);
}
}  // namespace

void AddWestCarPark(HospitalBuilder& builder) { AddCarPark(builder, Wing::West); }
void AddEastCarPark(HospitalBuilder& builder) { AddCarPark(builder, Wing::East); }

void TakeOverBlock(HospitalBuilder& builder, Wing side, SceneObject& area) {
    SceneObject* before = builder.StageRoot(0).Child(BlockName(side));
    area.Add<TakesPlaceOf>(std::vector<Ref<SceneObject>>{before});
}

void AddNorthRooms(HospitalBuilder& builder) {
    constexpr float kCorridorSide = 9, kBetweenRooms = 7, kHalfWall = 0.2f;
    SceneObject& walls = SceneObject::Make("NorthWalls", &builder.Building());
    for (float side : {kNorthHall.west, kNorthHall.east}) {
        builder.AddOuterWall(walls, {side, 0, kNorthHall.south}, {side, 0, kNorthHall.north});
        Vector3 corner{side, 0, kNorthHall.south},
            corridor{side < 0 ? -kCorridorSide : kCorridorSide, 0, kNorthHall.south};
        builder.AddOuterWall(walls, corner, corridor, kLowWall);
    }
    for (float x : {-kBetweenRooms, 0.0f, kBetweenRooms})
        builder.AddThickWall(
            walls, {x - kHalfWall, x + kHalfWall, kNorthHall.north, kNorthHall.north + kRoomSize.y});
}
