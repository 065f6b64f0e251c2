// Asks for rewarded videos that are always there. The real ones are played elsewhere.
#pragma once
#include <functional>
#include <string>
#include <string_view>

#include "engine/Component.h"
#include "engine/interface/Joystick.h"

class AdManager : public Component, public Single<AdManager> {
public:
    Ref<Joystick> playerJoystick;
    bool isInitialized = false;
    std::string lastRewardedAdLocation;
    std::function<void()> rewardedCompleteCallback;

    bool isRewardedReady() const { return true; }
    // The reward comes at once.
    void RewardedFunction(std::function<void()> completeCallback, std::string_view adLocation);
    void OnRewardedAdsResult(bool isSuccess);
    void OnInitialized() { isInitialized = true; }
    // After an interstitial: no stale touch keeps the player walking.
    void IntShowed();

    void OnCreated() override;
};
