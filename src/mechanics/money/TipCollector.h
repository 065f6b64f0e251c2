// A collector who fetches the tips from all rooms with a vacuum cleaner while he is hired. Until then he
// waits at his place, and standing still beside him opens his offer.
//
// He goes where most money lies, but first to what a rich patient has thrown. What the player picks up on the
// way is no longer his business.
#pragma once
#include <vector>

#include "engine/SceneObject.h"
#include "mechanics/player/CallsPlayer.h"

class Animator;
class NavAgent;
class Particles;
class RoomBase;
class TipManagerBase;

class TipCollector : public Component, public CallsPlayer {
public:
    // ---- His parts
    OwnRef<NavAgent> agent;
    OwnRef<Animator> animator;
    OwnRef<SceneObject> MobPoint;  // the mouth of the tool
    OwnRef<Particles> MobParticle;
    OwnRef<SceneObject> TakePoint;  // the mark on the floor where he is hired

    Ref<TipManagerBase> manager;
    bool isBought = false;        // hired
    bool alreadyWaiting = false;  // stands at his place
    bool playerIn = false;        // the offer has been opened during this visit
    Ref<RoomBase> lastRoom;

    Vector3 SignPlace() const;                    // for what is told of him, over his head
    void StandReady(TipManagerBase& itsManager);  // each time he comes
    void Hire();
    std::optional<PlayerCall> CallPlayer() const override;

    void OnZoneStay(Collider& other) override;
    void OnZoneLeave(Collider& other) override;
    void OnHidden() override { isBought = playerIn = false; }
    void OnPaused() override { CreditAll(); }
    void OnQuitting() override { CreditAll(); }
    void OnDestroyed() override { CreditAll(); }
    void Describe(Report& report) const override;

protected:
    virtual bool TakesPileAtOnce() const { return false; }  // else note by note, with his tool

private:
    using Notes = std::vector<Ref<SceneObject>>;

    Routine CheckMoney();
    Routine MoveToMoney(Ref<RoomBase> room, Ref<SceneObject> first);
    Routine VIPMoneyCollect();
    Routine MoneyCollect(Notes* notes, Ref<SceneObject> first);
    Routine GoToWait();
    Routine WalkTo(Vector3 place, float near, Ref<SceneObject> money);
    Routine PassCheckPoint(int stage, Ref<SceneObject> money);
    void TakeFrom(Notes& notes, SceneObject& note);
    void CollectMoney(SceneObject& money);
    void Land(SceneObject& money);
    void CreditAll();

    Vector3 startPosition{0};
    Quaternion startRotation{1, 0, 0, 0};
    Notes collectVIPList;  // of the present walk
    int inTheAir = 0;      // money that flies to the tool
};
