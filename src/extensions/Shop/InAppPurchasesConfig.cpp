#include "extensions/Shop/InAppPurchasesConfig.h"

#include <fmt/format.h>

#include <optional>

#include "engine/AssetFile.h"
#include "engine/Event.h"
#include "engine/Log.h"

namespace Quillon::Extensions {

std::span<const AssetField> InAppProductConfig::Fields() {
    using Product = InAppProductConfig;
    static constexpr AssetField fields[] = {Field<&Product::id>,       Field<&Product::fullId>,
                                            Field<&Product::uiName>,   Field<&Product::priceInUSD>,
                                            Field<&Product::isPopUp>,  Field<&Product::consumable>,
                                            Field<&Product::cancelAds>};
    return fields;
}

std::span<const AssetField> InAppPurchasesConfig::Fields() {
    static constexpr AssetField fields[] = {Field<&InAppPurchasesConfig::minimumDelayBetweenPurchases>,
                                            Field<&InAppPurchasesConfig::activeGroupIndex>};
    return fields;
}

namespace {

const InAppProductConfig* FindIn(const InAppProductGroupConfig& group, std::string_view key) {
    for (auto name : {&InAppProductConfig::id, &InAppProductConfig::fullId})
        for (const InAppProductConfig& product : group.allInAppProducts)
            if (product.*name == key) return &product;
    return nullptr;
}

void ReportTwins(const InAppProductGroupConfig& group) {
    for (const InAppProductConfig& product : group.allInAppProducts)
        if (FindIn(group, product.id) != &product) Log::Error("The shop has {} twice", product.id);
}

InAppPurchasesConfig Read() {
    InAppPurchasesConfig config;
    AssetFile file("config/InAppPurchasesConfig.txt");
    file.Load(config);
    for (int number = 0;; number++) {
        auto products = file.LoadList<InAppProductConfig>(fmt::format("Group{}", number));
        if (products.empty()) return config;
        ReportTwins(config.allGroups.emplace_back(std::move(products)));
    }
}

}  // namespace

const InAppPurchasesConfig& InAppPurchasesConfig::Get() {
    static PerRun<std::optional<InAppPurchasesConfig>> config;
    if (!*config) *config = Read();
    return **config;
}

const InAppProductConfig* InAppPurchasesConfig::GetInAppPurchaseConfig(std::string_view id,
                                                                       int groupIndex) const {
    if (groupIndex > 0) {
        std::string suffix = fmt::format("t{}", groupIndex), key(id);
        if (key.find(suffix) == key.npos) key += suffix;
        bool isThere = size_t(groupIndex) < allGroups.size();
        const InAppProductConfig* special = isThere ? FindIn(allGroups[size_t(groupIndex)], key) : nullptr;
        if (special) return special;
    }
    return allGroups.empty() ? nullptr : FindIn(allGroups[0], id);
}

}  // namespace Quillon::Extensions
