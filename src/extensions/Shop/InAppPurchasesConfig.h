// The shop's catalogue.
#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "engine/AssetField.h"

namespace Quillon::Extensions {

struct InAppProductConfig {
    std::string id{}, fullId{};  // in the game, and for a store
    std::string uiName{};
    float priceInUSD = 0;  // where a store would sell it
    bool isPopUp = false;  // it has a pop-up of its own, besides its place in the shop
    bool consumable = true;
    bool cancelAds = false;

    static std::span<const AssetField> Fields();
};

struct InAppProductGroupConfig {
    std::vector<InAppProductConfig> allInAppProducts;
};

// Groups hold other versions of the same products, called after the product and the group: "gem_01t2". What a
// group doesn't have comes from the first one.
struct InAppPurchasesConfig {
    static constexpr int kByLevel = 4;  // in place of a group: it depends on the player's progress

    float minimumDelayBetweenPurchases = 5;  // seconds
    int activeGroupIndex = 0;
    std::vector<InAppProductGroupConfig> allGroups;

    static const InAppPurchasesConfig& Get();  // read once a run
    const InAppProductConfig* GetInAppPurchaseConfig(std::string_view id, int groupIndex) const;
    static std::span<const AssetField> Fields();
};

}  // namespace Quillon::Extensions
