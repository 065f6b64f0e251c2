#include "extensions/PiggyBank/PiggyBankConfig.h"

#include <algorithm>

namespace Quillon::Extensions::PiggyBank {

std::span<const AssetField> PiggyBankConfig::Fields() {
    using Config = PiggyBankConfig;
    static constexpr AssetField fields[] = {Field<&Config::id>,
                                            Field<&Config::capacity>,
                                            Field<&Config::earlyUnlockAmount>,
                                            Field<&Config::durationInMinutes>,
                                            Field<&Config::inAppProductId>,
                                            Field<&Config::inAppProductIdDiscounted>};
    return fields;
}

std::span<const AssetField> PiggyBanksConfig::Fields() {
    using Config = PiggyBanksConfig;
    static constexpr AssetField fields[] = {Field<&Config::cooldownInMinutes>,
                                            Field<&Config::autoStartNextOfferOnEnded>,
                                            Field<&Config::allowLastChance>,
                                            Field<&Config::collectionSpotsIds>,
                                            Field<&Config::collectionSpotsAmounts>,
                                            Field<&Config::unlockAtZone>,
                                            Field<&Config::unlockAtRoomUnlock>,
                                            Field<&Config::unlockAtRoomUpgradeId>,
                                            Field<&Config::unlockAtRoomUpgradeLevel>,
                                            Field<&Config::unlockInstantGrant>,
                                            Field<&Config::autoOpenPopupOnBecameReady>,
                                            Field<&Config::autoOpenPopupOnBecameFull>,
                                            Field<&Config::autoOpenPopupOnTimeLeft>,
                                            Field<&Config::autoOpenPopupTimeLeftInMinutes>,
                                            Field<&Config::popupShowDelay>,
                                            Field<&Config::descriptionNotReady>,
                                            Field<&Config::descriptionReady>,
                                            Field<&Config::descriptionFull>,
                                            Field<&Config::descriptionLastChance>};
    return fields;
}

float PiggyBanksConfig::GetAmountInSpot(std::string_view spotId) const {
    size_t place = size_t(std::ranges::find(collectionSpotsIds, spotId) - collectionSpotsIds.begin());
    return place < collectionSpotsAmounts.size() ? collectionSpotsAmounts[place] : 0;
}

}  // namespace Quillon::Extensions::PiggyBank
