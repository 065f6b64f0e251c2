// The shop, where nothing costs money: products are paid with videos.
#pragma once
#include <functional>
#include <optional>
#include <string>
#include <string_view>

#include "engine/Component.h"
#include "engine/Event.h"
#include "extensions/Shop/InAppPurchaseAnalytics.h"
#include "porting/VideoGifts.h"

namespace Quillon::Extensions {

struct InAppProductConfig;

// A product is handed out with the last video that it needs, and exactly once: the video is counted, the
// contents are booked and the count starts again in one frame, so the profile keeps all of it or nothing.
// A product that was paid while no hospital was open waits for the next one.
class InAppPurchaseController final : public Component, public Single<InAppPurchaseController> {
public:
    using GiftId = Kx::VideoGifts::GiftId;

    static inline Event<GiftId> OnPurchasesRestored_DN;  // paid in full; others may have a part in it
    static inline Event<std::string_view, bool> OnPurchaseCompleted;  // with money, so it never comes
    static inline Event<> OnPurchasesRestored;                        // the same

    // ---- Paying with videos
    // `action` hears true after each video that was watched to its end, and nothing after others.
    static void BeginPurchase_DN(GiftId giftid, std::function<void(bool)> action);
    static const char* PlacementOf(GiftId giftId);  // of its videos
    struct Contents {
        int gems = 0, tokens = 0, charges = 0;
    };
    static Contents ContentsOf(GiftId giftId);  // as the table of products has them
    static bool IsOpen();                       // new players get to know the hospital first
    // False: the player has it already, or it isn't its time.
    static bool CanBeHad(std::string_view productName);
    static void CheckStarterBtn_Main();  // shows the ways to what can be had now

    // ---- The catalogue
    static bool IsAvailableForPurchase(std::string_view id);
    static std::string GetItemNameString(std::string_view id);
    static std::string GetItemPriceString(std::string_view id) { return "敬请期待"; }
    static std::string GetItemPriceStringBeforeDiscount(std::string_view id, float percent);
    static std::string GetOfflinePriceString(std::string_view id, int groupIndex);
    static void RegisterImpression(std::string_view id);

    // ---- Paying with money, which nobody can: it is only counted that somebody wanted to
    static void BeginPurchase(std::string_view id);
    static void RestorePurchases() {}
    static void HandleRestorePurchases(bool success);
    static void CheckPurchasedNoAds(const InAppProductConfig& item);
    static bool IsRemoveAdsPurchased();

    void OnCreated() override;
    void OnStarted() override;
    void Describe(Report& report) const override;

private:
    static void HandOut(GiftId giftId);
    static void CheckEssentialPackIsPurchased_DN(GiftId giftId);

    InAppPurchaseAnalytics _analyticsService;
    std::optional<double> _lastPurchaseTime;  // none: the first is never too early
    std::string _currentPurchaseItem;
};

}  // namespace Quillon::Extensions

using Quillon::Extensions::InAppPurchaseController;
