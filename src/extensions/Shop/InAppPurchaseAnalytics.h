// Counts where the player met products.
#pragma once
#include <map>
#include <string>
#include <string_view>

namespace Quillon::Extensions {

struct InAppProductConfig;

// How often the pop-up of each product was seen, and how often it was bought: kept from run to run.
class InAppPurchaseAnalytics {
public:
    InAppPurchaseAnalytics();

    void LogEvent(std::string_view eventName, const InAppProductConfig& product);

private:
    using Counts = std::map<std::string, int, std::less<>>;
    static Counts Load(std::string_view key);
    static void Save(std::string_view key, const Counts& counts);

    Counts _inAppPopUpsShown, _inAppPurchasesMade;
};

}  // namespace Quillon::Extensions
