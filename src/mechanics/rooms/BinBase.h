// Standing still at a bin empties the hands, one thing after the other from the bottom of the stack. Walking
// past costs nothing.
#pragma once
#include "engine/Component.h"
#include "mechanics/player/CallsPlayer.h"
#include "mechanics/player/StandTimer.h"

class SceneObject;
class Storage;

class BinBase : public Component, public CallsPlayer {
public:
    Ref<SceneObject> zone;  // the mark on the floor in front of it
    bool canDrop = false;   // stood long enough, and still does

    void GetItemFromLoader(Storage& storage);  // all of it at once
    Routine GetItemFromPlayer();
    void ThrowItemIn(SceneObject& item);
    std::optional<PlayerCall> CallPlayer() const override;

    void OnHidden() override;
    void OnZoneStay(Collider& other) override;
    void OnZoneLeave(Collider& other) override;
    void Describe(Report& report) const override;

protected:
    virtual void Forget(const SceneObject& item) {}  // before it is gone

private:
    void Rest();

    StandTimer stand{{.seconds = 0.25f, .movingResets = true}};
};
