#include "vet/floor/staff/PlayAreaHelperUpgrade.h"

#include "vet/floor/staff/PlayAreaHelper.h"

const PaySettings& PlayAreaHelperUpgrade::Settings() const {
    static constexpr PaySettings settings{.growth = 2,
                                          .haptic = PayHaptic::Steps,
                                          .busy = BusyMark::Entering,
                                          .offerNeedsKey = false,
                                          .needsRequirement = true};
    return settings;
}

std::string PlayAreaHelperUpgrade::StaffName() const {
    return helperForUpgrade ? helperForUpgrade->EventSource() : std::string();
}

void PlayAreaHelperUpgrade::RaiseLevels() {
    if (helperForUpgrade) helperForUpgrade->UpgradeHelper(false);
}
