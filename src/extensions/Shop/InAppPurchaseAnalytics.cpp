#include "extensions/Shop/InAppPurchaseAnalytics.h"

#include <fmt/format.h>

#include "engine/Store.h"
#include "engine/Text.h"
#include "extensions/Shop/InAppPurchasesConfig.h"
#include "services/EventManager.h"

namespace Quillon::Extensions {

namespace {
constexpr std::string_view kPopUps = "iap_popUpsShown", kPurchases = "iap_purchased";
}

InAppPurchaseAnalytics::InAppPurchaseAnalytics()
    : _inAppPopUpsShown(Load(kPopUps)), _inAppPurchasesMade(Load(kPurchases)) {}

void InAppPurchaseAnalytics::LogEvent(std::string_view eventName, const InAppProductConfig& product) {
    int& popUps = _inAppPopUpsShown[product.id];
    int& purchases = _inAppPurchasesMade[product.id];
    if (eventName == "inAppLocation" && product.isPopUp) popUps++;
    if (eventName == "inAppPurchased") purchases++;
    std::string popUpID = std::to_string(product.isPopUp ? popUps : 0), number = std::to_string(purchases);
    EventManager::OnEvent({eventName,
                           {{"type", product.isPopUp ? "PopUp" : "Store"},
                            {"popUpID", popUpID},
                            {"inAppProduct", product.id},
                            {"purchaseNr", number}}});
    Save(kPopUps, _inAppPopUpsShown);
    Save(kPurchases, _inAppPurchasesMade);
}

// "gem_01=3;noads=1;". What can't be read is left out.
InAppPurchaseAnalytics::Counts InAppPurchaseAnalytics::Load(std::string_view key) {
    Counts counts;
    Split(Store().GetText(key), ';', [&counts](std::string_view piece) {
        size_t middle = piece.find('=');
        if (middle == piece.npos) return;
        if (auto count = ParseInt(piece.substr(middle + 1)); count && *count >= 0)
            counts[std::string(piece.substr(0, middle))] = std::min(*count, SettingsStore::kMostCounted);
    });
    return counts;
}

void InAppPurchaseAnalytics::Save(std::string_view key, const Counts& counts) {
    std::string text;
    for (const auto& [product, count] : counts)
        if (count > 0) text += fmt::format("{}={};", product, count);
    Store().SetText(key, text);
}

}  // namespace Quillon::Extensions
