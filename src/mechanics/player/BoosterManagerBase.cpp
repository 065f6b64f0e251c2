#include "mechanics/player/BoosterManagerBase.h"

#include <algorithm>

#include "engine/Clock.h"
#include "engine/Log.h"
#include "engine/Report.h"
#include "engine/Store.h"
#include "engine/Tween.h"
#include "mechanics/player/BoosterBase.h"
#include "mechanics/player/PlayerBase.h"
#include "mechanics/progress/ProgressBase.h"
#include "mechanics/screen/CameraDirector.h"
#include "mechanics/screen/HudBase.h"
#include "mechanics/screen/ScreenHold.h"
#include "services/EventManager.h"
#include "services/LoadingTime.h"
#include "services/ParticleManager.h"
#include "services/Pool.h"
#include "services/SoundManager.h"

void BoosterManagerBase::OnStarted() {
    if (offer) offer->claimed.Add(*this, [this](PaidWith how) { BoosterBoughtSuccessfully(how); });
    Run(Begin());
}

// ---- Rides come and go

// A ride was paid for, so it goes on after a restart.
Routine BoosterManagerBase::Begin() {
    if (float left = Store().GetFloat(Hospital().Key(kTimeLeft)); left > 0) {
        co_await Seconds(kLoadingSeconds);
        if (!currentBooster && !boosterSpawnPoints.empty()) SpawnBooster(boosterSpawnPoints[0].Get());
        if (!currentBooster) co_return;
        if (!currentBooster->IsRidden())
            currentBooster->SetterBooster(Store().GetInt(Hospital().Key(kRiddenKind)));
        currentBooster->Ride(left);
        co_return;  // the next one comes when its time is up
    }
    boosterStart(GetCooldown());
}

void BoosterManagerBase::boosterStart(double time) {
    Stop(coming);
    coming = Run(BringRide(time));
}

// One that was won may end before rides are known here.
Routine BoosterManagerBase::BringRide(double time) {
    co_await Until([this] { return !boosterManagerActivator || boosterManagerActivator->IsShown(); });
    if (!Store().Has("booster")) Store().SetInt("booster", 1);
    for (;; time = GetCooldown()) {
        co_await Seconds(time);
        if (currentBooster) co_return;  // its end brings the next one
        if (SpawnBooster(NearestPoint())) break;
    }
    EventManager::RVAppearEvent("Booster", 1, Zone());
    boosterInactive(true);
}

BoosterSpawnPoint* BoosterManagerBase::NearestPoint() const {
    int opened = Hospital().Progress().BoosterSpawnPointIndex;
    const PlayerBase& player = Hospital().Player();
    BoosterSpawnPoint* nearest = nullptr;
    for (const Ref<BoosterSpawnPoint>& point : boosterSpawnPoints)
        if (point && point->Object().IsShown() && point->levelIndex <= opened &&
            (!nearest || player.DistanceTo(point->Object()) < player.DistanceTo(nearest->Object())))
            nearest = point.Get();
    return nearest;
}

bool BoosterManagerBase::SpawnBooster(BoosterSpawnPoint* point) {
    constexpr double kStays = 30;  // seconds at least
    currentBooster = point ? Pool::Borrow<BoosterBase>(PoolKey()) : nullptr;
    if (!currentBooster) return false;
    currentBooster->Object().SetParent(&point->Object(), false);
    currentBooster->Object().SetLocalPosition({0, 0, 0});
    currentBooster->Object().SetLocalRotation({1, 0, 0, 0});
    currentBooster->StandReady(*this);
    // Players count zones from one.
    currentSpawnPoint = point->Object().Name() == "0" ? "1" : point->Object().Name();
    staysUntil = Clock::Get().GameSeconds() + kStays;
    return true;
}

void BoosterManagerBase::boosterInactive(bool mustWait) {
    if (!currentBooster || currentBooster->IsRidden()) return;
    Stop(going);
    going = Run(SeeOff(mustWait));
}

Routine BoosterManagerBase::SeeOff(bool mustWait) {
    constexpr double kLookAgain = 0.5;  // seconds
    constexpr float kNear = 5;          // metres
    const Clock& clock = Clock::Get();
    co_await Until([this, &clock] { return clock.GameSeconds() >= staysUntil; });
    double patience = mustWait ? InActiveTime : 0;
    for (double lastNear = clock.GameSeconds();;) {
        co_await Seconds(kLookAgain);
        if (!currentBooster || currentBooster->IsRidden()) co_return;
        if (Hospital().Player().DistanceTo(currentBooster->Object()) < kNear)
            lastNear = clock.GameSeconds();
        else if (clock.GameSeconds() - lastNear >= patience)
            break;
    }
    ParticleManager::Get("SmokeExplosionWhite", currentBooster->Object().Position(), 3);
    PutAway();
    boosterStart(1);
}

void BoosterManagerBase::PutAway() {
    if (currentBooster) Pool::GiveBack(&currentBooster->Object());
    currentBooster = nullptr;
}

// ---- The ride

void BoosterManagerBase::RideBegins() {
    Stop(coming);
    Stop(going);
    if (BoosterTimerParent) PopIn(*BoosterTimerParent, 0.5);
}

void BoosterManagerBase::ShowTime(float left, float whole) {
    if (BoosterTimerText) timeText.Show(*BoosterTimerText, left);
    if (BoosterFill) BoosterFill->fillAmount = left / whole;
}

void BoosterManagerBase::RideEnds() {
    constexpr double kRest = 30;  // seconds
    if (BoosterTimerParent) PopOut(*BoosterTimerParent, 0.5);
    PutAway();
    OnRideEnded();
    boosterStart(kRest);
}

// ---- Its offer

bool BoosterManagerBase::IsFree() const { return Store().Has("IAPurchased"); }  // with the starter pack

void BoosterManagerBase::openUI() {
    if (!offer || offer->IsOpen() || !currentBooster) return;
    offer->settings = Settings();
    offer->Open();
    Hospital().Hud().CanvasesActivity(false);
    AnnounceOffer();
    Log::WarningTrace("typeInt Panel:{}", currentBooster->typeInt);
    EventManager::PopupOpenedEvent("BoosterPanel", "boosterCollider", Zone(), "automatic");
    if (showOffer)
        showOffer(currentBooster->typeInt, IsFirstRide(), IsFree() ? OfferView::Ways::Free : Ways());
}

void BoosterManagerBase::BuyBoosterSingleButton(bool isRewarded) {
    if (offer) offer->PressSingle(isRewarded);
}

void BoosterManagerBase::BuyBoosterDoubleButton(bool isRewarded) {
    if (offer) offer->PressDouble(isRewarded);
}

void BoosterManagerBase::BoosterBoughtSuccessfully(PaidWith how) {
    if (!currentBooster) return;  // it waits for whoever stands beside it
    Bought(how);
    currentBooster->buyBooster();
    ClosePanel(true);
}

void BoosterManagerBase::ClosePanel(bool fromRewarded) {
    if (fromRewarded)
        EventManager::ShowRewardedEvent("Booster", 1, Zone());
    else
        EventManager::PopupClosedButtonEvent("BoosterPanel");
    if (offer && !offer->Object().IsShown()) return;  // before its video had ended
    if (offer) offer->Close();
    if (face) face->Close();
    Hospital().Hud().CanvasesActivity(true);
}

// ---- Rides that were won

// The time is the player's before it is shown, or a game that ends meanwhile would keep it.
Routine BoosterManagerBase::Grant(float time, float most, int kind, bool withCamera) {
    if (!currentBooster && !boosterSpawnPoints.empty()) SpawnBooster(boosterSpawnPoints[0].Get());
    if (!currentBooster) co_return;
    claimReward = false;
    if (!currentBooster->IsRidden()) {
        currentBooster->SetterBooster(kind);
        currentBooster->buyBooster();
        currentBooster->SetTime(time);
    } else {
        if (kind != kAnyKind) currentBooster->ConvertActiveBooster(kind);
        currentBooster->SetTime(std::min(currentBooster->currentTimer + time, most));
    }
    Ref<SceneObject> player = Hospital().Player().Object();
    if (withCamera) {
        Hospital().Camera().ShowPoint({.target = player, .gap = kCloseGap, .duration = 3, .doFollow = true});
        co_await Seconds(1.5);
    }
    ParticleManager::Get("Confetti", player->Position() + kUp, 3);
    co_await Seconds(2.5);
    claimReward = true;
}

bool BoosterManagerBase::HasRoomFor(float time) const {
    return !currentBooster || !currentBooster->IsRidden() ||
           currentBooster->currentTimer + time <= std::min(kUsualRide, currentBooster->timer);
}

void BoosterManagerBase::Describe(Report& report) const {
    bool isRidden = currentBooster && currentBooster->IsRidden();
    report("ride", currentBooster)("zone", currentSpawnPoint)("offer", offer);
    report("isRidden", isRidden)("left", isRidden ? currentBooster->currentTimer : 0);
}
