#include "vet/floor/staff/HelperUpgradeVet.h"

#include "services/MervikVibration.h"

const PaySettings& HelperUpgradeVet::Settings() const {
    static constexpr PaySettings settings{.haptic = PayHaptic::Steps, .offerNeedsKey = false};
    return settings;
}

void HelperUpgradeVet::RaiseStaff() {
    HelperPoint::RaiseStaff();
    MervikVibration::VibrateMedium();
}
