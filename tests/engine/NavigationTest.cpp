#include "Stage.h"
#include "engine/NavAgent.h"
#include "engine/Physics.h"

namespace {
// A wall from left to right with a door in the middle.
struct Ward : Stage {
    Ward() {
        Wall({-8, 0, 0}, {14.8f, 2.5f, 0.2f});
        Wall({8, 0, 0}, {14.8f, 2.5f, 0.2f});
        Wall({-15, 0, 5}, {0.2f, 2.5f, 10.2f}), Wall({15, 0, 5}, {0.2f, 2.5f, 10.2f});
        Wall({0, 0, 10}, {30.2f, 2.5f, 0.2f});
        door = &Wall({0, 0, 0}, {1.4f, 2.5f, 0.2f});
        door->Hide();
    }
    static SceneObject& Wall(Vector3 position, Vector3 size) {
        SceneObject& wall = SceneObject::Make("Wall", nullptr, position);
        Collider::AddBox(wall, size, {0, size.y / 2, 0}).isSolid = true;
        return wall;
    }
    static NavAgent& Nurse(Vector3 position) {
        return SceneObject::Make("Nurse", nullptr, position).Add<NavAgent>();
    }
    SceneObject* door;
};
}  // namespace

TEST_CASE("a walker finds the door, and knows at once how far it is") {
    Ward ward;
    NavAgent& nurse = ward.Nurse({-6, 0, -3});
    CHECK(nurse.RemainingDistance() == 0);
    nurse.SetDestination({-6, 0, 3});
    float length = 2 * std::hypot(6.0f, 3.0f);
    CHECK(nurse.RemainingDistance() > length - 1);
    CHECK(nurse.RemainingDistance() < length * 1.05f);
    double seconds = 0;
    bool touchesWall = false;
    for (; nurse.IsWalking() && seconds < 20; seconds += 1.0 / 60) {
        ward.Frame();
        Vector3 at = nurse.Object().Position();
        touchesWall |= std::abs(at.z) < 0.2f && std::abs(at.x) > 0.5f;
    }
    CHECK_FALSE(touchesWall);
    CHECK(seconds == doctest::Approx(length / nurse.speed).epsilon(0.2));
    CHECK(glm::distance(nurse.Object().Position(), {-6, 0, 3}) < 0.01f);
    CHECK(nurse.RemainingDistance() == 0);
}

TEST_CASE("where a walk ends") {
    struct {
        const char* story;
        Vector3 from, to, end;
        bool isDoorShut, isReached;
    } cases[] = {
        {"in the ward", {0, 0, -3}, {3, 0, 3}, {3, 0, 3}, false, true},
        {"the door is shut", {0, 0, -3}, {0, 0, 3}, {0, 0, -0.5f}, true, false},
        {"shut in", {0, 0, 3}, {0, 0, -3}, {0, 0, 0.5f}, true, false},
        {"on the spot", {2, 0, 3}, {2, 0, 3}, {2, 0, 3}, false, true},
        {"close to a wall", {0, 0, -3}, {5, 0, 0.2f}, {5, 0, 0.2f}, false, true},
        {"into a bed", {0, 0, -3}, {-10, 0, 9}, {-10, 0, 9}, false, true},
        {"out of a bed", {-10, 0, 9}, {0, 0, -3}, {0, 0, -3}, false, true},
    };
    for (auto& c : cases) {
        CAPTURE(c.story);
        Ward ward;
        ward.Wall({-10, 0, 9}, {1, 0.6f, 2});
        ward.door->SetActive(c.isDoorShut);
        NavAgent& nurse = ward.Nurse(c.from);
        nurse.SetDestination(c.to);
        ward.Wait(12);
        CHECK(glm::distance(nurse.Object().Position(), c.end) < 0.3f);
        CHECK(nurse.RemainingDistance() == 0);
        CHECK(nurse.CanReachDestination() == c.isReached);
        CHECK(Log::Contains("no way") == !c.isReached);
    }
}

TEST_CASE("who is sent off the map walks towards its edge") {
    Ward ward;
    NavAgent& nurse = ward.Nurse({0, 0, -3});
    nurse.SetDestination({900, 0, -3});
    ward.Wait(5);
    CHECK(nurse.Object().Position().x > 10);
    CHECK_FALSE(nurse.CanReachDestination());
}

TEST_CASE("doors and bought things change the way of those who walk") {
    Ward ward;
    NavAgent& nurse = ward.Nurse({0, 0, -8});
    nurse.SetDestination({0, 0, 8});
    ward.Wait(0.5);
    ward.door->Show();
    ward.Wait(5);
    CHECK(nurse.Object().Position().z < 0);
    ward.door->Hide();
    nurse.SetDestination({0, 0, 8});
    SceneObject& plant = ward.Wall({0, 0, 5}, {3, 1, 1});
    ward.Wait(1);
    CHECK(nurse.RemainingDistance() > 8 - nurse.Object().Position().z + 0.2f);
    plant.SetPosition({10, 0, 5});
    ward.Wait(8);
    CHECK(nurse.Object().Position().z == doctest::Approx(8));
}

TEST_CASE("a walker speeds up, stops near enough, and stands still when switched off") {
    Ward ward;
    NavAgent& nurse = ward.Nurse({0, 0, -15});
    nurse.speed = 4;
    nurse.stoppingDistance = 1;
    nurse.SetDestination({0, 0, -5});
    ward.Wait(0.25);
    CHECK(nurse.Object().Position().z == doctest::Approx(-14.73).epsilon(0.002));  // at 2 m/s by now
    ward.Wait(1);
    CHECK(nurse.Object().Position().z == doctest::Approx(-10.97).epsilon(0.002));
    nurse.SetOn(false);
    Vector3 bed(3, 1, 3);
    nurse.Object().SetPosition(bed);
    ward.Wait(1);
    CHECK(nurse.Object().Position() == bed);
    nurse.SetOn(true);
    ward.Wait(1);
    CHECK(nurse.Object().Position() == bed);
    nurse.SetDestination({3, 0, 8});
    ward.Wait(5);
    CHECK(glm::distance(nurse.Object().Position(), {3, 0, 7}) < 0.05f);
    CHECK(glm::distance(nurse.Object().Forward(), kForward) < 0.02f);
}

TEST_CASE("who stands in a wall finds the nearest floor") {
    Ward ward;
    Navigation& floor = Navigation::Get();
    CHECK(floor.NearestFloor({3, 0, 3}, 1) == Vector3(3, 0, 3));
    auto besideWall = floor.NearestFloor({5, 0, 0.05f}, 1);
    REQUIRE(besideWall);
    CHECK(std::abs(besideWall->z) < 0.7f);
    CHECK_FALSE(floor.NearestFloor({5, 0, 0}, 0.2f));
}
