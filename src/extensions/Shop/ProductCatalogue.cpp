#include "extensions/Shop/ProductCatalogue.h"

#include <algorithm>

#include "engine/Log.h"
#include "engine/Text.h"
#include "extensions/Offers/InAppPurchaseTimeControl.h"
#include "extensions/Shop/InAppPurchaseAnalytics.h"
#include "extensions/Shop/InAppPurchasesConfig.h"

namespace Quillon::Extensions {

static int GroupOf(std::string_view id) {
    static constexpr int kByLevelsGained[] = {0, 3, 1, 2};
    int group = InAppPurchasesConfig::Get().activeGroupIndex;
    if (group != InAppPurchasesConfig::kByLevel) return group;
    int gained = InAppPurchaseTimeControl::GlobalLevel() - InAppPurchaseTimeControl::GetUnlockedLevel(id);
    return kByLevelsGained[std::clamp(gained, 0, 3)];
}

const InAppProductConfig* ProductCatalogue::Find(std::string_view id) {
    return InAppPurchasesConfig::Get().GetInAppPurchaseConfig(id, GroupOf(id));
}

bool ProductCatalogue::IsAvailableForPurchase(std::string_view id) { return Find(id); }

std::string ProductCatalogue::GetItemNameString(std::string_view id) {
    const InAppProductConfig* product = Find(id);
    return product ? product->uiName : std::string();
}

std::string ProductCatalogue::GetItemPriceStringBeforeDiscount(std::string_view id, float percent) {
    if (percent > 0 && percent < 100) return {};
    Log::Error(
        "[InAppPurchaseController] Tried to calculate before discount price higher or equal to 100 or "
        "lower or equal to 0.");
    return GetItemPriceString(id);
}

std::string ProductCatalogue::GetOfflinePriceString(std::string_view id, int groupIndex) {
    const InAppProductConfig* product = InAppPurchasesConfig::Get().GetInAppPurchaseConfig(id, groupIndex);
    return product ? NumberText(product->priceInUSD, "0.##") + " USD" : std::string();
}

void ProductCatalogue::RegisterImpression(std::string_view id) {
    if (const InAppProductConfig* product = Find(id))
        InAppPurchaseAnalytics().LogEvent("inAppLocation", *product);
}

}  // namespace Quillon::Extensions
