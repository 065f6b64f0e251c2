#include "content/veterinary/VeterinaryHall.h"

#include <algorithm>
#include <cmath>

#include "content/furniture/Outdoors.h"
#include "content/furniture/PetHall.h"
#include "content/furniture/PetRooms.h"
#include "content/hospital/HospitalBuilder.h"

using namespace FloorPlan;
using Builder = HospitalBuilder;

namespace {

// Prints lead from the door to the middle, and into each corridor in its colour.
void AddFloorInlays(SceneObject& hall, const HospitalPlan& plan) {
    Builder::AddModel(hall, "Medallion", FloorMedallion(2.1f, plan.scheme, PawEmblem(plan.scheme)),
                      kMedallion);
    auto addTrail = [&hall](Vector3 from, Vector3 to, Color color) {
        Vector3 way = to - from;
        float yaw = glm::degrees(std::atan2(way.x, way.z));
        Model trail = PawTrail(glm::length(way), Mix(color, kHallFloor, 0.4f), 0.36f);
        Builder::AddModel(hall, "Prints", std::move(trail), (from + to) * 0.5f, yaw);
    };
    addTrail({0.2f, 0, -17.4f}, {0.2f, 0, -16}, plan.scheme.accent);
    for (int stage = 0; stage < int(plan.stages.size()); stage++) {
        const StagePlan& department = plan.stages[size_t(stage)];
        if (department.firstRow != 1) continue;
        Vector3 entrance = plan.CorridorOf(stage).Center();
        entrance.z = kHall.north;
        constexpr float kMedallionRadius = 2.5f, kLongest = 5;
        Vector3 way = entrance - kMedallion;
        float length = std::min(glm::length(way) - kMedallionRadius, kLongest);
        addTrail(entrance - glm::normalize(way) * length, entrance,
                 plan.parts.schemeOf(department.kind).accent);
    }
}

// Each row in a colour of its own.
void AddSeats(SceneObject& hall) {
    constexpr struct {
        Vector3 place;
        int seats;
        Color color;
    } kRows[] = {{{18.2f, 0, -17.3f}, 4, kBlue},
                 {{-15.4f, 0, -17.3f}, 4, kYellow},
                 {{-6.5f, 0, -17.3f}, 3, kMint},
                 {{-11.4f, 0, -17.3f}, 3, kCoral}};
    for (const auto& row : kRows) {
        Scheme scheme{row.color, kHallFloor};
        Builder::AddSolid(hall, "Seats", KennelSeats(row.seats, scheme), row.place, 180);
        Builder::AddModel(hall, "Rug", Rug({float(row.seats) * 0.9f, 1.5f}, scheme),
                          {row.place.x, -0.03f, -16.6f});
    }
}

}  // namespace

void AddVeterinaryHall(HospitalBuilder& builder) {
    const Scheme& scheme = builder.plan.scheme;
    SceneObject& hall = SceneObject::Make("Hall", &builder.Building());
    AddFloorInlays(hall, builder.plan);
    Builder::AddModel(hall, "Entrance", PetEntrancePortal(kEntranceWidth, scheme), kFrontDoor);
    AddSeats(hall);
    Builder::AddSolid(hall, "Treats", TreatMachine({kCoral, kHallFloor}), {-14, 0, -9.8f});
    Builder::AddSolid(hall, "CatTree", CatTree(scheme), {14.4f, 0, -9.8f});
    Builder::AddSolid(hall, "Hydrant", Hydrant(), {-2.5f, 0, -17.2f});
    for (Vector3 place : {Vector3{-3.4f, 0, -9.6f},
                          {2.5f, 0, -17.3f},
                          {20.9f, 0, -17.2f},
                          {-21.2f, 0, -17.2f},
                          {10.2f, 0, -9.6f}})
        Builder::AddSolid(hall, "Plant", Plant(1.1f), place);
}

void AddNorthGarden(HospitalBuilder& builder) {
    const WingPlan& corridor = PlanOf(Wing::Main);
    constexpr float kDoor = kDoorWidth / 2;
    Vector3 middle{0, 0, kNorthHall.south};
    SceneObject& garden = SceneObject::Make("NorthGarden", &builder.Building());
    WallLook look{kHighWall, builder.plan.scheme.accent};
    Builder::AddWall(garden, {corridor.outerWest, 0, middle.z}, {-kDoor, 0, middle.z}, look);
    Builder::AddWall(garden, {kDoor, 0, middle.z}, {corridor.outerEast, 0, middle.z}, look);
    Builder::AddSolid(garden, "Boards", BoardedWall(kDoorWidth), middle);
    Area lawn = kNorthHall;
    lawn.north += kRoomSize.y;
    Builder::AddModel(garden, "Lawn", Lawn(lawn.Size()), lawn.Center());
    for (int i = 0; i < 5; i++) {
        float x = -10.4f + 5.2f * float(i);
        Builder::AddModel(garden, "Tree", Tree(i % 3), {x, 0, 38.6f + 0.6f * float(i % 2)});
        Builder::AddModel(garden, "Flowers", FlowerBed(2.2f), {x + 2.6f, 0, 36});
    }
}
