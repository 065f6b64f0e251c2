#include <deque>
#include <optional>
#include <set>

#include "content/Scenes.h"
#include "content/hospital/BeautyHospital.h"
#include "content/hospital/HospitalBuilder.h"
#include "content/hospital/MedicalHospital.h"
#include "content/hospital/Services.h"
#include "engine/Mover.h"
#include "engine/Navigation.h"
#include "engine/Physics.h"
#include "engine/Stage.h"
#include "mechanics/player/PlayerBase.h"
#include "services/CurrentHospital.h"
#include "services/database/DatabaseController.h"

namespace {
// The hospital without anything that may come or go in it.
void BuildShell(const HospitalPlan& hospital) {
    static std::vector<SlotPlan> slots;
    slots.assign(hospital.slots.begin(), hospital.slots.end());
    for (SlotPlan& slot : slots) slot.use = SlotUse::Alcove;
    static std::optional<HospitalPlan> plan;  // outlives the scene
    plan.emplace(hospital).slots = slots;
    HudView hud = AddServices(plan->index);
    HospitalBuilder builder(*plan, hud);
    builder.AddShell();
    builder.AddSlots();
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

TEST_CASE("the player gets to every corner of the hospital and no further") {
    for (const HospitalPlan& plan : {kMedicalPlan, kBeautyPlan}) {
        CAPTURE(plan.index);
        Stage stage;
        BuildShell(plan);
        auto places = PlacesInReach(FloorPlan::kPlayerStart);
        float west = 0, east = 0, south = 0, north = 0;  // in steps
        for (auto [x, z] : places) {
            west = std::min(west, x * 0.25f), east = std::max(east, x * 0.25f);
            south = std::min(south, z * 0.25f), north = std::max(north, z * 0.25f);
        }
        CHECK(south == doctest::Approx(FloorPlan::kForecourt.south).epsilon(0.05));
        // The emergency ward lies farther out.
        float westEnd =
            plan.index == kMedicalHospital ? FloorPlan::kWestBlock.west : FloorPlan::kForecourt.west;
        CHECK(west == doctest::Approx(westEnd).epsilon(0.05));
        CHECK(east == doctest::Approx(FloorPlan::kForecourt.east).epsilon(0.05));
        CHECK(north == doctest::Approx(42).epsilon(0.05));
        for (const SlotPlan& slot : plan.slots) {
            CAPTURE(std::string(slot.slot));
            Vector3 pad = Slot::At(slot.slot).pad;
            CHECK(places.contains({int(pad.x / 0.25f), int(pad.z / 0.25f)}));
        }

        Way way;
        Navigation::Get().FindWay(FloorPlan::kPatientSpawn, FloorPlan::kDesk - Vector3(0, 0, 2), way);
        CHECK(way.isComplete);
    }
}

TEST_CASE_FIXTURE(Stage, "a player who is outside all the same is put back") {
    Quillon::Extensions::Database::DatabaseController::Open();
    RegisterScenes();
    World::Get().OpenNow(*World::Get().FindRecipe("BeautyHospitalScene"));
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
        FloorPlan::kPlayerStart, {0, 0, -21.5f}, {-42, 0, -14}, {25, 0, 24}, {3.5f, 0, 40}};
    for (Vector3 place : inside) {
        CAPTURE(place.x);
        CAPTURE(place.z);
        object.SetPosition(place);
        Wait(0.2);
        CHECK(object.Position() == place);
    }
}
