/*
 * Holds back a request for an advert until nothing blocks it. Blockages are bits in one number,
 * and a single request waits beside them. Whoever shows adverts takes the request with
 * ShowInterstitial and reports back through AfterInterstitialCallback, which tells the listeners.
 */
#include "services/InterstitialsAndBannerController.h"

#include "engine/Clock.h"
#include "engine/Input.h"
#include "engine/Report.h"
#include "engine/World.h"

namespace Quillon::Extensions::InterstitialsAndBanners {

namespace {
constexpr double kRequestDelay = 0.5, kRateUsSeconds = 10;
}

std::span<const AssetField> InterstitialsAndBannerConfig::Fields() {
    using Config = InterstitialsAndBannerConfig;
    static constexpr AssetField fields[] = {Field<&Config::nonTouchInterstitialTriggerTime>,
                                            Field<&Config::neededTimeAfterBlockageRemoveOnActions>};
    return fields;
}

void InterstitialsAndBannerController::OnStarted() { _interstitialShowStatus = 0; }

void InterstitialsAndBannerController::AddBlockage(EInterstitialShowStatus blockage) {
    // Camera and screen together make 1 | 8 = 9; taking the screen away leaves 1, which still
    // blocks.
    _interstitialShowStatus = _interstitialShowStatus | int(blockage);
}

void InterstitialsAndBannerController::RemoveBlockage(EInterstitialShowStatus blockage,
                                                      EInterstitialLocation location) {
    _interstitialShowStatus = _interstitialShowStatus & ~int(blockage);
    // Stamped even while other blockages remain, so the time of peace counts from the latest
    // removal.
    _lastBlockageRemoveTime = Clock::Get().GameSeconds();
    if (location != EInterstitialLocation::NoInterstitialCall) TriggerInterstitial(location);
}

void InterstitialsAndBannerController::TriggerInterstitial(EInterstitialLocation location) {
    if (location == EInterstitialLocation::PopupClose) {
        _needsInterstitialLocation = location;
        return;
    }
    // Overwrites whatever request is waiting when the half second is up.
    World::Get().AfterRealSeconds(kRequestDelay, [location] { _needsInterstitialLocation = location; });
}

void InterstitialsAndBannerController::AddRateUsBlockage() {
    AddBlockage(EInterstitialShowStatus::BlockedByRateUs);
    World::Get().AfterRealSeconds(kRateUsSeconds, [] {
        // Asks for no advert itself, but the time of peace starts anew here.
        RemoveBlockage(EInterstitialShowStatus::BlockedByRateUs, EInterstitialLocation::NoInterstitialCall);
    });
}

void InterstitialsAndBannerController::HandleNonTouchInterstitial() {
    double now = Clock::Get().GameSeconds();
    bool isIdle = now - _lastNonTouchTime >= Settings().nonTouchInterstitialTriggerTime;
    if (isIdle) TriggerInterstitial(EInterstitialLocation::IdleState);
    // Asking counts like a touch. With 30 seconds and a last touch at 100, requests come at 130
    // and 160, not on every frame after 130.
    if (isIdle || !Input::Touches().empty()) _lastNonTouchTime = now;
}

bool InterstitialsAndBannerController::ShowInterstitial() {
    EInterstitialLocation location = _needsInterstitialLocation;
    // A refusal leaves the request in place, so a later call can still take it.
    if (location == EInterstitialLocation::NoInterstitialCall || _interstitialShowStatus != 0) return false;
    double peace = Clock::Get().GameSeconds() - _lastBlockageRemoveTime;
    if (location != EInterstitialLocation::PopupClose &&
        peace < Settings().neededTimeAfterBlockageRemoveOnActions)
        return false;
    // Taken here, so another call gets false until something new is asked for.
    _needsInterstitialLocation = EInterstitialLocation::NoInterstitialCall;
    _interstitialShown = true;
    return true;
}

void InterstitialsAndBannerController::AfterInterstitialCallback() {
    _needsInterstitialLocation = EInterstitialLocation::NoInterstitialCall;
    // The event fires only after a request was really taken, and once for it. The waiting request
    // is dropped either way.
    if (!_interstitialShown) return;
    _interstitialShown = false;
    OnInterstitialShown();
}

void InterstitialsAndBannerController::Describe(Report& report) const {
    report("blockages", Blockages())("request", int(Request()));
}

}  // namespace Quillon::Extensions::InterstitialsAndBanners
