#include "rooms/RoomDoor.h"

#include "engine/Physics.h"
#include "engine/Report.h"
#include "engine/Tween.h"
#include "rooms/Room.h"
#include "services/MervikVibration.h"

void RoomDoor::OnCreated() {
    if (roomTransform) defaultPosition = roomTransform->LocalPosition();
}

void RoomDoor::Anim() {
    if (room) room->currentRoomDoor = Object();
    if (!roomTransform) return;
    roomTransform->SetLocalPosition(roomTransform->LocalPosition() - Vector3(0, 3, 0));
    LocalMoveTo(*roomTransform, defaultPosition, 0.75);
}

void RoomDoor::OpenFor(SceneObject& walker) {
    walker.SetLayer(Layer::DoorOpener);
    Collider::AddCapsule(walker, 0.3f, 1.6f).isBody = true;
}

void RoomDoor::OpenDoor() {
    doorOpened = true;
    OpenCloseAnimation(true);
}

void RoomDoor::CloseDoor() {
    doorOpened = false;
    OpenCloseAnimation(false);
}

void RoomDoor::OpenCloseAnimation(bool _opened) {
    for (Ref<Animator> animator : animatorList) {
        if (!animator) continue;
        if (!animator->IsOn()) animator->SetOn(_opened);
        animator->SetFlag("opened", _opened);
    }
    for (Ref<ModelView> view : skinRendererList) {
        if (!view) continue;
        KillTweens(*view);  // who turns round in the door must not see it open and shut at once
        TweenValue(*view, _opened ? 0.0f : 100.0f, _opened ? 100.0f : 0.0f, 0.3,
                   [view](float weight) { view->SetAllBlendShapes(weight); });
    }
}

void RoomDoor::OnZoneEnter(Collider& other) {
    if (!CorrectLayer(other.Layer()) || doorOpened) return;
    OpenDoor();
    Stop(watching);
    watching = Run(ShutWithout(other.Object()));
}

// Nobody leaves the door when its opener vanishes in it.
Routine RoomDoor::ShutWithout(Ref<SceneObject> opener) {
    co_await Until([this, opener] { return !doorOpened || !opener || !opener->IsShown(); });
    if (doorOpened) CloseDoor();
}

void RoomDoor::OnZoneLeave(Collider& other) {
    if (CorrectLayer(other.Layer()) && doorOpened) CloseDoor();
}

bool RoomDoor::CorrectLayer(int layerIndex) {
    if (layerIndex == Layer::DoorOpener) return true;
    if (layerIndex != Layer::Player) return false;
    if (!hapticBlocked) {
        hapticBlocked = true;
        CallLater(1, [this] { EnableHapticAgain(); });
        MervikVibration::DoorInteraction(3);
    }
    return true;
}

void RoomDoor::Describe(Report& report) const { report("doorOpened", doorOpened); }
