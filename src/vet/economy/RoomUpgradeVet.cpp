#include "vet/economy/RoomUpgradeVet.h"

#include "vet/economy/DailyQuestsVet.h"

const PaySettings& RoomUpgradeVet::Settings() const {
    static constexpr PaySettings settings{
        .haptic = PayHaptic::Steps, .offerNeedsKey = false, .category = "Upgrade"};
    return settings;
}

void RoomUpgradeVet::CountUpgrade() {
    DailyQuestsVet::AddProgressToDailyQuest(DailyQuestsVet::QuestType::UpgradeRoom, 1);
}
