// Purchases with money. Nobody can pay here: it is only counted that somebody wanted to.
#pragma once
#include <optional>
#include <string_view>

#include "engine/Event.h"
#include "extensions/Shop/ProductCatalogue.h"

namespace Quillon::Extensions {

// Should a store report a purchase, those who wait for one hear of it here.
class MoneyPurchases : public ProductCatalogue {
public:
    static inline Event<std::string_view, bool> OnPurchaseCompleted;  // the product, and whether it was paid
    static inline Event<> OnPurchasesRestored;

    static void BeginPurchase(std::string_view id);
    static void RestorePurchases() {}
    static void HandleRestorePurchases(bool success);
    static void CheckPurchasedNoAds(const InAppProductConfig& item);
    static bool IsRemoveAdsPurchased();
    static void GemPurchaseEvent(int value);

private:
    static inline PerRun<std::optional<double>> _lastPurchaseTime;  // none: the first is never too early
};

}  // namespace Quillon::Extensions
