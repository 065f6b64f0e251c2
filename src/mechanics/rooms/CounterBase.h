// A counter with a stock that fills up by itself. It serves a player who stands still in front of it for a
// moment, and a ring shows how long that takes. Walking past does nothing.
#pragma once
#include <string_view>

#include "engine/SceneObject.h"
#include "mechanics/player/StandTimer.h"

class FillSprite;
class Storage;

class CounterBase : public Component {
public:
    Ref<Storage> myStorage;
    Ref<SceneObject> spawnTransform;  // new things come from here
    Ref<SceneObject> takePoint;       // where one stands
    Ref<FillSprite> fillImage;
    float inTimeLimit = 0.75f;  // seconds until one is served
    bool playerIn = false;      // stood long enough, and is still there
    bool soundOn = false;

    void FillUpItem();
    void SpawnItem();
    void GiveItemToLoader(Storage& loaderStorage);  // as much as it takes, or as there is
    SceneObject* CheckIsDiffrentItem() const;       // the topmost in the player's hand

    virtual std::string_view ItemName() const = 0;  // a kind of the pool

    void OnHidden() override;
    void OnZoneEnter(Collider& other) override;
    void OnZoneStay(Collider& other) override;
    void OnZoneLeave(Collider& other) override;

protected:
    virtual void Prepare(SceneObject& item) const {}
    virtual bool IsOpen() const { return true; }  // else one stands there in vain
    virtual void Serve() = 0;
    bool MakeRoom() const;  // for one more: a full hand gives up what it got elsewhere
    void SetRing(float share);

private:
    void StopWork();

    StandTimer stand;
};
