#include "content/hospital/ground/Doors.h"

#include "content/furniture/Building.h"
#include "core/behaviours/DisinfectDoor.h"
#include "engine/Animator.h"
#include "engine/Physics.h"
#include "engine/Tween.h"
#include "rooms/props/AnimatorClosed.h"
#include "rooms/props/PropOperations.h"

namespace {

const char* DoorController() {
    KnowPropOperations();
    if (!AnimatorController::Find("Door"))
        AnimatorController::Add({.name = "Door",
                                 .clips = {{"Shut", 0.5, false, "", {{0.4, "AnimatorClose"}}}, {"Open"}},
                                 .rules = {{"opened", 1, "Open"}, {"opened", 0, "Shut"}}});
    return "Door";
}

constexpr double kLeafSeconds = 0.3;  // to open or shut

// A leaf that swings on its hinges.
class DoorHinge final : public Component {
public:
    DoorHinge(Animator& animator, float openDegrees) : animator(animator), openDegrees(openDegrees) {}

    void OnCreated() override {
        Quaternion shut = Object().LocalRotation(), open = shut * FromEuler({0, openDegrees, 0});
        animator->clipEntered.Add(this, [this, shut, open](const std::string& clip) {
            LocalRotateTo(Object(), clip == "Open" ? open : shut, kLeafSeconds).With(Ease::OutQuad);
        });
    }

private:
    Ref<Animator> animator;
    float openDegrees;
};

// A leaf that glides aside instead.
class DoorSlide final : public Component {
public:
    DoorSlide(Animator& animator, Vector3 way) : animator(animator), way(way) {}

    void OnCreated() override {
        Vector3 shut = Object().LocalPosition(), open = shut + way;
        animator->clipEntered.Add(this, [this, shut, open](const std::string& clip) {
            LocalMoveTo(Object(), clip == "Open" ? open : shut, kLeafSeconds).With(Ease::OutQuad);
        });
    }

private:
    Ref<Animator> animator;
    Vector3 way;
};

}  // namespace

void SwingWith(SceneObject& leaf, Animator& animator, float openDegrees) {
    leaf.Add<DoorHinge>(animator, openDegrees);
}

RoomDoor& HangDoor(SceneObject& door, float width, const Model& leaf, DoorMove move) {
    constexpr float kOpenDegrees = 88, kStaysInSight = 0.15f;
    Collider::AddBox(door, {width, 2, 2.2f}, {0, 1, 0});
    auto& opener = door.Add<RoomDoor>();
    opener.roomTransform = SceneObject::Make("Leaves", &door);
    Animator& animator = door.Add<Animator>();
    animator.SetController(DoorController());
    opener.animatorList = {animator};
    door.Add<AnimatorClosed>().animator = animator;
    for (float side : {-1.0f, 1.0f}) {
        SceneObject& hinge = SceneObject::Make("Hinge", opener.roomTransform.Get(), {side * width / 2, 0, 0});
        hinge.SetLocalEuler({0, side > 0 ? 180.0f : 0, 0});
        hinge.Add<ModelView>(leaf);
        if (move == DoorMove::Swings)
            SwingWith(hinge, animator, side * kOpenDegrees);
        else
            hinge.Add<DoorSlide>(animator, Vector3(side * (width / 2 - kStaysInSight), 0, 0));
    }
    return opener;
}

void AddEntranceDoor(SceneObject& building, float width, Color color) {
    SceneObject& door = SceneObject::Make("EntranceDoor", &building, FloorPlan::kFrontDoor);
    HangDoor(door, width, SlidingDoor(width / 2, color), DoorMove::Slides);
    // Nobody walks through the bushes on both sides.
    for (float side : {-1.0f, 1.0f}) {
        SceneObject& bush = SceneObject::Make("Bush", &door, {side * (width * 0.725f + 0.435f), 0, -0.7f});
        Collider::AddBox(bush, {0.6f, 1, 0.6f}, {0, 0.5f, 0}).isSolid = true;
    }
    SceneObject& mist = SceneObject::Make("Mist", &door, {0, 0.7f, -0.5f});
    door.Add<DisinfectDoor>().p1 = mist.Add<Particles>("mist");
}

void AddStoreDoor(SceneObject& room, const Slot& slot, float width) {
    SceneObject& door = SceneObject::Make("Door", &room);
    door.SetPosition(slot.threshold);
    door.SetLocalEuler({0, slot.IsNorth() ? 0.0f : 90.0f, 0});
    HangDoor(door, width, SwingDoor(width / 2 - 0.02f, kMint));
    // The leaves that the player's hands meet.
    SceneObject& leaves = SceneObject::Make("Push", &door);
    leaves.SetLayer(Layer::SwingDoor);
    Collider::AddBox(leaves, {width, 1.5f, 0.4f});
}
