// The door of a treatment room opens by itself for whoever walks in. It doesn't count: the first to leave
// shuts it.
#pragma once
#include <vector>

#include "engine/Animator.h"
#include "engine/drawing/ModelView.h"

class Collider;
class Room;

class RoomDoor : public Component {
public:
    void OpenDoor();
    void CloseDoor();
    static void OpenFor(SceneObject& walker);  // from now on, wherever they go

    Ref<Room> room;
    bool doorOpened = false;
    std::vector<Ref<Animator>> animatorList;       // with a flag "opened"
    std::vector<Ref<ModelView>> skinRendererList;  // their further shapes show it open
    Ref<SceneObject> roomTransform;                // rises into its place when the door is shown
    Vector3 defaultPosition{0};

    void OnCreated() override;
    void OnShown() override { Anim(); }
    void OnZoneEnter(Collider& other) override;
    void OnZoneLeave(Collider& other) override;
    void Describe(Report& report) const override;

private:
    void Anim();
    void OpenCloseAnimation(bool _opened);
    Routine ShutWithout(Ref<SceneObject> opener);
    bool CorrectLayer(int layerIndex);  // somebody it opens for; the player feels it, too
    void EnableHapticAgain() { hapticBlocked = false; }

    bool hapticBlocked = false;  // one tremble a second is enough
    RunningRoutine watching;     // the one who opened it
};
