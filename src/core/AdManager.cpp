#include "core/AdManager.h"

#include <utility>

#include "engine/Clock.h"
#include "engine/Log.h"
#include "porting/AD.h"

void AdManager::OnCreated() {
    BecomeInstance();
    OnInitialized();
    Kx::AD::eventPlaqueShown.Add(this, [this] { IntShowed(); });
}

void AdManager::RewardedFunction(std::function<void()> completeCallback, std::string_view adLocation) {
    rewardedCompleteCallback = std::move(completeCallback);
    Clock::Get().SetScale(0);
    Log::WarningTrace("rewarded is ready!");
    lastRewardedAdLocation = adLocation;
    OnRewardedAdsResult(true);
}

void AdManager::OnRewardedAdsResult(bool isSuccess) {
    Clock::Get().SetScale(1);
    // One reward for one video, and the reward may ask for the next.
    auto callback = std::exchange(rewardedCompleteCallback, nullptr);
    if (isSuccess && callback) callback();
}

void AdManager::IntShowed() {
    if (playerJoystick) playerJoystick->Reset();
}
