#include "vet/economy/RoomUpgradeVet.h"

const PaySettings& RoomUpgradeVet::Settings() const {
    static constexpr PaySettings settings{
        .haptic = PayHaptic::Steps, .offerNeedsKey = false, .category = "Upgrade"};
    return settings;
}
