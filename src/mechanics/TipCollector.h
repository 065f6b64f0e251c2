// A collector with a vacuum cleaner, who fetches the tips from all rooms while hired. Until then he waits at
// his place, and standing still beside him opens his offer.
#pragma once
#include <vector>

#include "engine/SceneObject.h"
#include "mechanics/TipManagerBase.h"

class Animator;
class NavAgent;
class Particles;
class RoomBase;

class TipCollector : public Component {
public:
    // ---- His parts
    Ref<NavAgent> agent;
    Ref<Animator> animator;
    Ref<SceneObject> MobPoint;  // the mouth of the tool
    Ref<Particles> MobParticle;
    Ref<SceneObject> TakePoint;  // the mark on the floor where he is hired

    bool isBought = false;  // hired
    bool busy = false;      // on the way to money
    bool goingWait = false, alreadyWaiting = false;
    bool playerIn = false;  // the offer has been opened during this visit
    Vector3 startPosition{0}, startRotation{0};
    Ref<TipManagerBase> manager;
    Ref<RoomBase> goRoom, lastRoom;
    std::vector<Ref<SceneObject>> collectVIPList;  // notes thrown by a rich patient, to be fetched first

    // Each time he is put into the scene.
    void StandReady(TipManagerBase& itsManager);
    void Hire();

    void OnZoneStay(Collider& other) override;
    void OnZoneLeave(Collider& other) override;
    void OnHidden() override;
    void OnPaused() override { CreditAll(); }
    void OnQuitting() override { CreditAll(); }
    void OnDestroyed() override { CreditAll(); }
    void OnCloned(const CloneMap& copies) override;
    void Describe(Report& report) const override;

private:
    Routine Work();
    Routine Fetch(Ref<SceneObject> first, Vector3 place, float near);
    Routine FetchFromRoom(Ref<SceneObject> first);
    Routine FetchVip();
    Routine Rest();
    Routine WalkTo(Vector3 place, float near, Ref<SceneObject> money);
    Routine Collect(bool isVip);
    void CollectMoney(SceneObject& money);
    void Land(SceneObject& money, Vector3 scale);
    void CreditAll();
    void SetWalking(bool isWalking) const;
    void SetWorking(bool isWorking) const;

    RunningRoutine work;
    int inTheAir = 0;  // sucked up, but not in the wallet yet
};
