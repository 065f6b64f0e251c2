#include "content/hospital/Doors.h"

#include "content/furniture/Building.h"
#include "content/hospital/RoomParts.h"
#include "core/behaviours/DisinfectDoor.h"
#include "engine/Physics.h"
#include "rooms/props/AnimatorClosed.h"

RoomDoor& HangDoor(SceneObject& door, float width, const Model& leaf, DoorMove move) {
    constexpr float kOpenDegrees = 88, kStaysInSight = 0.15f;
    Collider::AddBox(door, {width, 2, 2.2f}, {0, 1, 0});
    auto& opener = door.Add<RoomDoor>();
    opener.roomTransform = SceneObject::Make("Leaves", &door);
    Animator& animator = door.Add<Animator>();
    animator.SetController(DoorHinge::Controller());
    opener.animatorList = {animator};
    door.Add<AnimatorClosed>().animator = animator;
    for (float side : {-1.0f, 1.0f}) {
        SceneObject& hinge = SceneObject::Make("Hinge", opener.roomTransform.Get(), {side * width / 2, 0, 0});
        hinge.SetLocalEuler({0, side > 0 ? 180.0f : 0, 0});
        hinge.Add<ModelView>(leaf);
        if (move == DoorMove::Swings)
            hinge.Add<DoorHinge>(animator, side * kOpenDegrees);
        else
            hinge.Add<DoorSlide>(animator, Vector3(side * (width / 2 - kStaysInSight), 0, 0));
    }
    return opener;
}

void AddEntranceDoor(SceneObject& building, float width) {
    SceneObject& door = SceneObject::Make("EntranceDoor", &building, FloorPlan::kFrontDoor);
    HangDoor(door, width, SlidingDoor(width / 2, kBlue), DoorMove::Slides);
    SceneObject& mist = SceneObject::Make("Mist", &door, {0, 0.7f, -0.5f});
    door.Add<DisinfectDoor>().p1 = mist.Add<Particles>("mist");
}

void AddStoreDoor(SceneObject& room, const Slot& slot, float width) {
    SceneObject& door = SceneObject::Make("Door", &room);
    door.SetPosition(slot.threshold);
    door.SetLocalEuler({0, slot.isNorth ? 0.0f : 90.0f, 0});
    HangDoor(door, width, SwingDoor(width / 2 - 0.02f, kMint));
    // What the player's hands meet.
    SceneObject& leaves = SceneObject::Make("Push", &door);
    leaves.SetLayer(Layer::SwingDoor);
    Collider::AddBox(leaves, {width, 1.5f, 0.4f});
}
