#include "stations/TanninAreaHelperUpgrade.h"

#include "stations/TanningAreaHelper.h"

const PaySettings& TanninAreaHelperUpgrade::Settings() const {
    static constexpr PaySettings settings{.growth = 2,
                                          .haptic = PayHaptic::Steps,
                                          .busy = BusyMark::Entering,
                                          .offerNeedsKey = false,
                                          .needsRequirement = true,
                                          .mayBeFree = true,
                                          .reportsPurchase = false};
    return settings;
}

std::string TanninAreaHelperUpgrade::StaffName() const {
    return helperForUpgrade ? helperForUpgrade->EventSource() : std::string();
}

void TanninAreaHelperUpgrade::RaiseLevels() {
    if (helperForUpgrade) helperForUpgrade->UpgradeHelper(false);
}
