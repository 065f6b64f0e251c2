#include "staff/LoaderUpgrade.h"

#include "staff/Loader.h"

const PaySettings& LoaderUpgrade::Settings() const {
    static constexpr PaySettings settings{.needsRequirement = true};
    return settings;
}

std::string LoaderUpgrade::StaffName() const {
    return loaderForUpgrade ? "Loader" + std::to_string(loaderForUpgrade->index) : std::string();
}

void LoaderUpgrade::RaiseLevels() {
    if (loaderForUpgrade) loaderForUpgrade->UpgradeHelper();
}
