// The shop's catalogue: names and prices of products.
#pragma once
#include <string>
#include <string_view>

namespace Quillon::Extensions {

struct InAppProductConfig;

// A product can have other versions for players who have come far since they met it.
class ProductCatalogue {
public:
    static bool IsAvailableForPurchase(std::string_view id);
    static std::string GetItemNameString(std::string_view id);
    static std::string GetItemPriceString(std::string_view id) { return "敬请期待"; }
    static std::string GetItemPriceStringBeforeDiscount(std::string_view id, float percent);
    static std::string GetOfflinePriceString(std::string_view id, int groupIndex);
    static void RegisterImpression(std::string_view id);  // the player saw it

protected:
    static const InAppProductConfig* Find(std::string_view id);  // null: it isn't there
};

}  // namespace Quillon::Extensions
