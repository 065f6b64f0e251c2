#include "content/hospital/HospitalBuilder.h"

#include "content/furniture/Hall.h"
#include "content/furniture/Outdoors.h"
#include "content/hospital/RoomFactory.h"
#include "engine/Physics.h"
#include "engine/drawing/ModelView.h"

using namespace FloorPlan;

namespace {
constexpr float kDoorWidth = 1.7f;
const Scheme kHallScheme{kBlue, kHallFloor};

std::string Numbered(std::string_view name, int number) { return std::string(name) + std::to_string(number); }
}  // namespace

HospitalBuilder::HospitalBuilder(int hospital)
    : hospital(hospital), building(SceneObject::Make("Building")) {}

SceneObject& HospitalBuilder::StageRoot(int stage) {
    std::string name = Numbered("Stage", stage);
    if (SceneObject* root = building.Find(name)) return *root;
    SceneObject& root = SceneObject::Make(name, &building);
    SceneObject::Make("Inner", &root);
    return root;
}
SceneObject& HospitalBuilder::Inner(int stage) { return *StageRoot(stage).Child("Inner"); }

// ---- Small pieces

SceneObject& HospitalBuilder::AddModel(SceneObject& parent, std::string name, Model model, Vector3 place,
                                       float yaw) {
    SceneObject& object = SceneObject::Make(std::move(name), &parent, place);
    object.SetLocalEuler({0, yaw, 0});
    object.Add<ModelView>(std::move(model));
    return object;
}

SceneObject& HospitalBuilder::AddSolid(SceneObject& parent, std::string name, Model model, Vector3 place,
                                       float yaw) {
    Bounds extent = model.Extent();
    SceneObject& object = AddModel(parent, std::move(name), std::move(model), place, yaw);
    if (!extent.IsEmpty()) Collider::AddBox(object, extent.Size(), extent.Center()).isSolid = true;
    return object;
}

void HospitalBuilder::AddWall(SceneObject& parent, Vector3 from, Vector3 to) {
    Vector3 along = to - from;
    if (glm::dot(along, along) < 0.01f) return;
    SceneObject& object = SceneObject::Make("Wall", &parent, (from + to) * 0.5f);
    object.SetLocalRotation(LookAlong(along));
    Collider::AddBox(object, {kWallThickness, kHighWall, glm::length(along)}, {0, kHighWall / 2, 0}).isSolid =
        true;
}

// ---- The building

void HospitalBuilder::AddShell() {
    AddFloors();
    AddOuterWalls();
    AddSurroundings();
    AddHallFurniture();
}

void HospitalBuilder::AddFloors() {
    SceneObject& floors = SceneObject::Make("Floors", &building);
    for (const Area& area :
         {kHall, kMainCorridor, kWestCorridor, kEastCorridor, kNorthHall, kWestBlock, kEastBlock})
        AddModel(floors, "Floor", FloorPiece(area.Size(), kHallFloor), area.Center());
}

void HospitalBuilder::AddOuterWalls() {
    SceneObject& walls = SceneObject::Make("OuterWalls", &building);
    constexpr float kDoor = 2.8f;
    WallLook low{kLowWall, kBlue};
    auto add = [&](Vector3 from, Vector3 to, WallLook look) {
        AddModel(walls, "OuterWall", Wall(from, to, look));
        AddWall(walls, from, to);
    };
    add({kWestBlock.west, 0, -18}, {-kDoor / 2 - 0.5f, 0, -18}, low);
    add({kDoor / 2 + 0.5f, 0, -18}, {kEastBlock.east, 0, -18}, low);
    AddModel(walls, "Entrance", EntrancePortal(kDoor, kBlue), kFrontDoor);
}

void HospitalBuilder::AddSurroundings() {
    SceneObject& outside = SceneObject::Make("Outside", &building);
    AddModel(outside, "Lawn", Lawn({240, 160}), {0, -0.12f, 10});
    AddModel(outside, "Pavement", Pavement({90, 4}), {0, -0.02f, -20.2f});
    AddModel(outside, "Street", Street(240), {0, -0.04f, -26});
    for (int i = 0; i < 12; i++) {
        float x = -41.0f + 7.4f * float(i);
        if (std::abs(x) > 5) AddSolid(outside, "Tree", Tree(i % 3), {x, 0, -30.6f - float(i % 2)});
    }
}

void HospitalBuilder::AddSlots(std::span<const SlotPlan> plan) {
    for (const SlotPlan& one : plan) {
        Slot slot = Slot::At(one.slot);
        SceneObject& place = SceneObject::Make(std::string("Slot") + one.slot, &building, slot.center);
        Scheme scheme = one.use == SlotUse::Room ? RoomScheme({one.kind}) : kHallScheme;
        AddModel(place, "Floor", FloorPiece(kRoomSize, Mix(scheme.floor, kWhite, 0.3f)));
        if (one.use != SlotUse::Alcove) AddRoomWalls(place, slot, scheme);
    }
}

void HospitalBuilder::AddRoomWalls(SceneObject& parent, const Slot& slot, const Scheme& scheme) {
    AddModel(parent, "Walls", RoomShell(scheme, {.door = slot.door, .doorWidth = kDoorWidth}));
    Vector2 half = kRoomSize * 0.5f;
    Vector3 corners[] = {
        {-half.x, 0, -half.y}, {half.x, 0, -half.y}, {half.x, 0, half.y}, {-half.x, 0, half.y}};
    constexpr DoorSide kSides[] = {DoorSide::South, DoorSide::East, DoorSide::South, DoorSide::West};
    for (int side = 0; side < 4; side++) {
        Vector3 from = corners[side], to = corners[(side + 1) % 4], along = glm::normalize(to - from);
        if (side == 2 || kSides[side] != slot.door) {
            AddWall(parent, from, to);
            continue;
        }
        Vector3 middle = (from + to) * 0.5f;
        AddWall(parent, from, middle - along * (kDoorWidth / 2));
        AddWall(parent, middle + along * (kDoorWidth / 2), to);
    }
}

void HospitalBuilder::AddGate(const GatePlan& gate) {
    AddSolid(StageRoot(gate.stage), "Gate", CorridorGate(gate.width, kBlue), gate.place);
}

// ---- What stands in it

SceneObject& HospitalBuilder::AddRoom(const SlotPlan& plan) {
    Slot slot = Slot::At(plan.slot);
    SceneObject* bareWalls = building.Find(std::string("Slot") + plan.slot + "/Walls");
    return AddTreatmentRoom(Inner(plan.stage), slot.center, {plan.number, plan.kind, slot.door}, bareWalls).Object();
}

void HospitalBuilder::AddHallFurniture() {
    SceneObject& hall = SceneObject::Make("Hall", &building);
    AddSolid(hall, "Desk", ReceptionDesk(kHallScheme), kDesk);
    AddModel(hall, "DeskZone", DeskZone(1.8f), {3.6f, 0, -10.6f});
    AddModel(hall, "MoneyPallet", MoneyPallet({2, 1.4f}), {3.6f, 0, -13.4f});
    AddSolid(hall, "Seats", WaitingSeats(4, kHallScheme), {17.5f, 0, -9.8f});
    AddSolid(hall, "Seats", WaitingSeats(3, {kCoral, kHallFloor}), {-17.5f, 0, -9.8f});
    AddSolid(hall, "Drinks", VendingMachine({kCoral, kHallFloor}), {-14, 0, -9.8f});
    AddSolid(hall, "Water", WaterCooler(kHallScheme), {14.4f, 0, -9.7f});
    for (Vector3 place : {Vector3{-3.4f, 0, -9.6f},
                          {-3.4f, 0, -17.3f},
                          {3.4f, 0, -17.3f},
                          {20.9f, 0, -17.2f},
                          {-21.2f, 0, -17.2f},
                          {10.2f, 0, -9.6f}})
        AddSolid(hall, "Plant", Plant(1.1f), place);
}
