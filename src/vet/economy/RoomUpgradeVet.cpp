#include "vet/economy/RoomUpgradeVet.h"

#include "services/MervikVibration.h"

const PaySettings& RoomUpgradeVet::Settings() const {
    static constexpr PaySettings settings{
        .haptic = PayHaptic::Steps, .offerNeedsKey = false, .category = "Upgrade"};
    return settings;
}

void RoomUpgradeVet::Announce() { MervikVibration::VibrateMedium(); }
