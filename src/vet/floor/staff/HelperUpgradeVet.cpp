#include "vet/floor/staff/HelperUpgradeVet.h"

#include "services/MervikVibration.h"
#include "vet/economy/DailyQuestsVet.h"

const PaySettings& HelperUpgradeVet::Settings() const {
    static constexpr PaySettings settings{.haptic = PayHaptic::Steps, .offerNeedsKey = false};
    return settings;
}

void HelperUpgradeVet::RaiseStaff() {
    HelperPoint::RaiseStaff();
    MervikVibration::VibrateMedium();
    DailyQuestsVet::AddProgressToDailyQuest(DailyQuestsVet::QuestType::HelperUpgrade, 1);
}
