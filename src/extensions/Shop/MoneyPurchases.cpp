#include "extensions/Shop/MoneyPurchases.h"

#include <fmt/format.h>

#include "engine/Clock.h"
#include "engine/Log.h"
#include "engine/Store.h"
#include "extensions/Shop/InAppPurchaseAnalytics.h"
#include "extensions/Shop/InAppPurchasesConfig.h"
#include "extensions/Shop/NetworkCheckForButton.h"
#include "services/EventManager.h"

namespace Quillon::Extensions {

static constexpr const char* kNoAds = "iap_removeAdsPurchased";

void MoneyPurchases::BeginPurchase(std::string_view id) {
    if (!NetworkCheckForButton::CheckInternetConnection()) return Log::Warning("No internet connection");
    double now = Clock::Get().GameSeconds();
    if (*_lastPurchaseTime &&
        now < **_lastPurchaseTime + InAppPurchasesConfig::Get().minimumDelayBetweenPurchases)
        return Log::Warning("Please wait. Another purchase in progress");
    const InAppProductConfig* product = Find(id);
    if (!product) return;
    InAppPurchaseAnalytics().LogEvent("inAppImpression", *product);
    _lastPurchaseTime = now;
}

void MoneyPurchases::HandleRestorePurchases(bool success) {
    if (!success) return Log::Warning("Restore purchases: Failure");
    OnPurchasesRestored();
    Log::Info("Restore purchases: Success");
}

void MoneyPurchases::CheckPurchasedNoAds(const InAppProductConfig& item) {
    if (item.cancelAds) Store().SetInt(kNoAds, 1);
}

bool MoneyPurchases::IsRemoveAdsPurchased() { return Store().GetInt(kNoAds) == 1; }

void MoneyPurchases::GemPurchaseEvent(int value) {
    EventManager::PopupAction(fmt::format("gem{}", value), "purchase");
}

}  // namespace Quillon::Extensions
