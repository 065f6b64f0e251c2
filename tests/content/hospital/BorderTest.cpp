#include <deque>
#include <set>

#include "content/Scenes.h"
#include "content/hospital/Grounds.h"
#include "content/hospital/HospitalBuilder.h"
#include "engine/Mover.h"
#include "engine/Navigation.h"
#include "engine/Physics.h"
#include "engine/Stage.h"
#include "mechanics/PlayerBase.h"
#include "services/database/DatabaseController.h"

namespace {
constexpr SlotPlan kSlots[] = {
    {"A1", SlotUse::Alcove}, {"A2", SlotUse::Alcove}, {"A3", SlotUse::Alcove}, {"A4", SlotUse::Alcove},
    {"B1", SlotUse::Alcove}, {"B2", SlotUse::Alcove}, {"B3", SlotUse::Alcove}, {"B4", SlotUse::Alcove},
    {"C1", SlotUse::Alcove}, {"C2", SlotUse::Alcove}, {"C3", SlotUse::Alcove}, {"C4", SlotUse::Alcove},
    {"C5", SlotUse::Alcove}, {"C6", SlotUse::Alcove}, {"C7", SlotUse::Alcove}, {"D1", SlotUse::Alcove},
    {"D2", SlotUse::Alcove}, {"D3", SlotUse::Alcove}, {"D4", SlotUse::Alcove}, {"D5", SlotUse::Alcove},
    {"D6", SlotUse::Alcove}, {"D7", SlotUse::Alcove}, {"E1", SlotUse::Alcove}, {"E2", SlotUse::Alcove},
    {"E3", SlotUse::Alcove}, {"E4", SlotUse::Alcove}, {"F1", SlotUse::Alcove}, {"F2", SlotUse::Alcove},
    {"F3", SlotUse::Alcove}, {"F4", SlotUse::Alcove}, {"N1", SlotUse::Alcove}, {"N2", SlotUse::Alcove},
    {"N3", SlotUse::Alcove}, {"N4", SlotUse::Alcove}};

// The shell that all hospitals share, without anything that may come or go in it.
void BuildShell() {
    HospitalBuilder builder;
    builder.AddShell();
    builder.AddSlots(kSlots);
    AddCarParks(builder.StageRoot(0));
}

// Every place that the player's body gets to, in steps of a quarter of a metre.
std::set<std::pair<int, int>> PlacesInReach(Vector3 start) {
    constexpr float kStep = 0.25f;
    const Mover body;
    std::set<std::pair<int, int>> reached{{int(start.x / kStep), int(start.z / kStep)}};
    std::deque<std::pair<int, int>> open(reached.begin(), reached.end());
    for (; !open.empty(); open.pop_front()) {
        auto [x, z] = open.front();
        for (auto next : {std::pair(x + 1, z), {x - 1, z}, {x, z + 1}, {x, z - 1}}) {
            Vector3 place(float(next.first) * kStep, 0, float(next.second) * kStep);
            Vector3 pushed = Physics::Get().PushOutOfWalls(place, body.radius, body.stepHeight, body.height);
            bool isInWorld = glm::length(place) < 100;
            if (isInWorld && glm::distance(place, pushed) < 0.01f && reached.insert(next).second)
                open.push_back(next);
        }
    }
    return reached;
}
}  // namespace

TEST_CASE_FIXTURE(Stage, "the player gets to every corner of the hospital and no further") {
    BuildShell();
    float west = 0, east = 0, south = 0, north = 0;  // in steps
    for (auto [x, z] : PlacesInReach(FloorPlan::kPlayerStart)) {
        west = std::min(west, x * 0.25f), east = std::max(east, x * 0.25f);
        south = std::min(south, z * 0.25f), north = std::max(north, z * 0.25f);
    }
    CHECK(south == doctest::Approx(FloorPlan::kForecourt.south).epsilon(0.05));
    CHECK(west == doctest::Approx(FloorPlan::kForecourt.west).epsilon(0.05));
    CHECK(east == doctest::Approx(FloorPlan::kForecourt.east).epsilon(0.05));
    CHECK(north == doctest::Approx(42).epsilon(0.05));

    Way way;
    Navigation::Get().FindWay(FloorPlan::kPatientSpawn, FloorPlan::kDesk - Vector3(0, 0, 2), way);
    CHECK(way.isComplete);
}

TEST_CASE_FIXTURE(Stage, "a player who is outside all the same is put back") {
    Quillon::Extensions::Database::DatabaseController::Open();
    RegisterScenes();
    World::Get().OpenNow(*World::Get().FindRecipe("ThematicHospitalScene"));
    PlayerBase& player = *World::Get().FindFirst<PlayerBase>();
    SceneObject& object = player.Object();
    Wait(7);  // for the welcome
    const Vector3 outside[] = {{0, 0, -26}, {-40, 0, 20}, {40, 0, -20}, {0, 0, 70}, {500, 0, 0}, {0, -3, 0}};
    for (Vector3 place : outside) {
        CAPTURE(place.x);
        CAPTURE(place.z);
        object.SetPosition(place);
        Wait(0.05);
        CHECK(object.Position() == FloorPlan::kPlayerStart);
        Wait(0.2);
        CHECK_FALSE(player.moveBlocked);
    }
    const Vector3 inside[] = {
        FloorPlan::kPlayerStart, {0, 0, -21.5f}, {-42, 0, -14}, {25, 0, 12}, {3.5f, 0, 40}};
    for (Vector3 place : inside) {
        CAPTURE(place.x);
        CAPTURE(place.z);
        object.SetPosition(place);
        Wait(0.2);
        CHECK(object.Position() == place);
    }
}
