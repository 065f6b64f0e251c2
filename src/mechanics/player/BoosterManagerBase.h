// Rides that wait on the floor, one at a time, at the open place that is nearest to the player.
//
// A ride that nobody takes goes away once the player has been far from it for a while, and the next one
// comes. It is had for a video or for gems, and some are won. Time that was paid for goes on at the next
// start.
#pragma once
#include <functional>
#include <optional>
#include <string>
#include <vector>

#include "engine/Event.h"
#include "engine/SceneObject.h"
#include "mechanics/screen/CountdownText.h"
#include "mechanics/screen/OfferPanel.h"
#include "mechanics/screen/OfferView.h"

class BoosterBase;

// A place for a ride, called by the number of its zone.
class BoosterSpawnPoint final : public Component {
public:
    int levelIndex = 0;  // so many departments have to be open
};

class BoosterManagerBase : public Component, public Single<BoosterManagerBase> {
public:
    static constexpr const char *kTimeLeft = "boosterTime", *kRiddenKind = "boosterKind";  // where it's kept

    // ---- From the scene
    float InActiveTime = 20;  // seconds that a ride waits for a player far away
    std::vector<Ref<BoosterSpawnPoint>> boosterSpawnPoints;  // rides that were won come to the first one
    Ref<SceneObject> boosterManagerActivator;                // none comes before it is shown
    Ref<SceneObject> BoosterTimerParent;                     // the badge with the time that is left
    Ref<Ring> BoosterFill;
    Ref<Label> BoosterTimerText;
    Ref<OfferPanel> offer;
    std::optional<OfferView> face;
    std::function<void(int kind, bool isFirst, OfferView::Ways ways)> showOffer;

    // ---- The ride that is here
    Ref<BoosterBase> currentBooster;
    std::string currentSpawnPoint;  // its zone

    void boosterStart(double time);       // the next one comes in so many seconds
    void boosterInactive(bool mustWait);  // it goes once the player is far; false: without waiting any longer
    virtual double GetCooldown() const = 0;  // seconds until the first one comes

    // ---- Its offer
    virtual bool IsFree() const;
    void openUI();
    void exitButton() { ClosePanel(false); }
    void BuyBoosterSingleButton(bool isRewarded);  // false: free
    void BuyBoosterDoubleButton(bool isRewarded);  // false: for gems

    // ---- Rides that were won, in seconds. They add to the one that runs.
    bool claimReward = true;  // false while one is being shown
    Routine RewardBooster(float time) { return Grant(time, kNoLimit, kAnyKind, true); }
    Routine RewardBoosterForHj(float time) {
        return Grant(time, std::max(time, kUsualRide), kPrizeKind, true);
    }
    Routine RewardBoosterForLotterySystem(float time) { return Grant(time, kUsualRide, kPrizeKind, true); }
    Routine RewardBoosterForLotterySystem2(float time) { return Grant(time, kUsualRide, kPrizeKind, false); }

    bool HasRoomFor(float time) const;  // all of it would be added

    Event<> OnRideEnded;  // the player walks again

    // ---- Told by the ride
    void RideBegins();
    void RideEnds();
    void ShowTime(float left, float whole);

    void OnCreated() override { BecomeInstance(); }
    void OnStarted() override;
    void Describe(Report& report) const override;

protected:
    static constexpr float kUsualRide = 180, kNoLimit = 1e9f;  // seconds
    static constexpr int kAnyKind = -1, kPrizeKind = 1;

    virtual const char* PoolKey() const = 0;
    virtual OfferSettings Settings() const = 0;
    virtual OfferView::Ways Ways() const = 0;
    virtual bool IsFirstRide() const { return false; }  // a short one
    virtual void AnnounceOffer() const = 0;             // its sound
    virtual void Bought(PaidWith how) const {}

private:
    Routine Begin();
    Routine BringRide(double time);
    Routine SeeOff(bool mustWait);
    Routine Grant(float time, float most, int kind, bool withCamera);
    BoosterSpawnPoint* NearestPoint() const;
    bool SpawnBooster(BoosterSpawnPoint* point);
    void PutAway();
    void ClosePanel(bool fromRewarded);
    void BoosterBoughtSuccessfully(PaidWith how);
    std::string Zone() const { return "zone_" + currentSpawnPoint; }

    RunningRoutine coming, going;
    double staysUntil = 0;  // in game time
    CountdownText timeText;
};
