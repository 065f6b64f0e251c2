// When an advert may interrupt the player, and when it must not.
#pragma once
#include "services/KitFeature.h"

enum class EInterstitialLocation {
    NoInterstitialCall,
    PopupClose,
    CompletingActions,
    IdleState,
    UnlockAndUpgrades
};

enum class EInterstitialShowStatus {
    CanShow = 0,
    BlockedByCamera = 1,
    BlockedByEmergencyWave = 2,
    BlockedBySpending = 4,
    BlockedByScreen = 8,
    BlockedByRateUs = 16,
    BlockedBySkinTutorial = 32,
};

namespace Quillon::Extensions::InterstitialsAndBanners {

struct InterstitialsAndBannerConfig {
    static constexpr const char* kName = "InterstitialsAndBannerConfig";

    float nonTouchInterstitialTriggerTime = 30;        // seconds without a touch, then one is asked for
    float neededTimeAfterBlockageRemoveOnActions = 2;  // seconds of peace, except after closing a panel

    static std::span<const AssetField> Fields();
};

// Panels, trips and payments each add their own blockage and take it away again. Several may set the same
// one; the first to take it away clears it for all. At moments that suit an advert the game asks for one; the
// last request counts. All of this is known without a controller in the scene, and outlives scenes.
class InterstitialsAndBannerController final : public KitFeature<InterstitialsAndBannerConfig> {
public:
    static inline Event<> OnInterstitialShown;

    static void AddBlockage(EInterstitialShowStatus blockage);
    static void RemoveBlockage(EInterstitialShowStatus blockage, EInterstitialLocation location);
    static void TriggerInterstitial(EInterstitialLocation location);  // half a second later, but for panels
    static void AddRateUsBlockage();                                  // for ten seconds

    static int Blockages() { return _interstitialShowStatus; }
    static EInterstitialLocation Request() { return _needsInterstitialLocation; }

    // ---- For who shows adverts
    static bool ShowInterstitial();  // takes the request when this is a good moment
    static void AfterInterstitialCallback();

    void OnStarted() override;
    void OnFrame() override { HandleNonTouchInterstitial(); }
    void Describe(Report& report) const override;

private:
    void HandleNonTouchInterstitial();

    double _lastNonTouchTime = 0;  // game seconds: the last touch, or the last advert that was asked for
    static inline PerRun<int> _interstitialShowStatus;  // bits of EInterstitialShowStatus
    static inline PerRun<EInterstitialLocation> _needsInterstitialLocation;
    static inline PerRun<double> _lastBlockageRemoveTime;
    static inline PerRun<bool> _interstitialShown;
};

}  // namespace Quillon::Extensions::InterstitialsAndBanners

using Quillon::Extensions::InterstitialsAndBanners::InterstitialsAndBannerController;
