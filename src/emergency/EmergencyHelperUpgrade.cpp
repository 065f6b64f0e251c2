#include "emergency/EmergencyHelperUpgrade.h"

#include "emergency/EmergencyHelper.h"
#include "mechanics/money/PaymentPoint.h"

const PaySettings& EmergencyHelperUpgrade::Settings() const {
    static constexpr PaySettings settings{.haptic = PayHaptic::Steps,
                                          .needsRequirement = true,
                                          .paidLocation = EInterstitialLocation::CompletingActions};
    return settings;
}

std::string EmergencyHelperUpgrade::StaffName() const {
    return helperForUpgrade ? "EmergenyHelper" + std::to_string(helperForUpgrade->index) : std::string();
}

bool EmergencyHelperUpgrade::IsPayable() const { return paymentPoint->Object().IsShown(); }

void EmergencyHelperUpgrade::RaiseLevels() {
    if (helperForUpgrade) helperForUpgrade->UpgradeHelper(false);
}
