#include "vet/floor/staff/LoaderUpgradeVet.h"

#include "vet/floor/staff/LoaderVet.h"

const PaySettings& LoaderUpgradeVet::Settings() const {
    static constexpr PaySettings settings{.growth = 2,
                                          .haptic = PayHaptic::Steps,
                                          .busy = BusyMark::EnteringAndStanding,
                                          .offerNeedsKey = false,
                                          .needsRequirement = true,
                                          .mayBeFree = true};
    return settings;
}

std::string LoaderUpgradeVet::StaffName() const {
    return "Loader" + std::to_string(loadersToUpgrade.empty() ? 0 : loadersToUpgrade[0]->index);
}

void LoaderUpgradeVet::RaiseLevels() {
    for (const Ref<LoaderVet>& loader : loadersToUpgrade)
        if (loader && loader->IsActive()) loader->UpgradeHelper();
}
