#include "core/ComponentManager.h"

#include <algorithm>

#include "engine/Report.h"
#include "engine/Store.h"
#include "mechanics/money/OwnershipBase.h"
#include "mechanics/progress/RunningHospital.h"
#include "services/Reward.h"
#include "services/database/DatabaseController.h"

using Quillon::Extensions::Database::DatabaseController;

namespace {

int HighestOf(const std::vector<Ref<PayStation>>& pads) {
    int highest = 0;
    for (const Ref<PayStation>& pad : pads)
        if (pad && pad->Object().IsShown()) highest = std::max(highest, pad->NeededMoney);
    return highest;
}

float Multiplier(const char* entry, float whenMissing) {
    float factor = DatabaseController::GetFloat("Multipliers", entry, "multiplier");
    return factor == 0 ? whenMissing : factor;
}

// In steps of 50; what has been reached once stays.
int RewardFor(int highestPrice, int least) {
    constexpr int kStep = 50, kDearest = 100'000'000;  // a restored profile may say anything
    std::string key = Hospital().Key("highMoney");
    int highest = std::clamp(Store().GetInt(key), highestPrice, std::max(highestPrice, kDearest));
    Store().SetInt(key, highest);
    int rest = highest % kStep;
    int rounded = highest - rest + (rest > kStep / 2 ? kStep : 0);
    return int(Multiplier("moneybag", 1) * float(std::max(rounded, least)));
}

}  // namespace

// An ambulance is dearer than all else when it comes up, and would make every early prize a fortune.
int ComponentManager::HighestPrice() const {
    int highest = std::max(HighestOf(roomUpgrades), HighestOf(helperUpgrades));
    for (const Ref<OwnershipBase>& pad : ownerships)
        if (pad && pad->Object().IsShown() && !pad->Kind().isOutlier)
            highest = std::max(highest, pad->NeededMoney);
    return highest;
}

int ComponentManager::GetMoneyBagValue() {
    return RewardFor(Instance() ? Instance()->HighestPrice() : 0, Reward::For("money_bag").money);
}

int ComponentManager::GetMoneyBagValueVet() {
    return RewardFor(Instance() ? Instance()->HighestPrice() : 0, Reward::For("money_bag_vet").money);
}

int ComponentManager::GetVIPMoneyValue() { return int(Multiplier("vip", 1.05f) * float(GetMoneyBagValue())); }

template <class Call>
void ComponentManager::ForEachPad(Call call) const {
    for (const Ref<OwnershipBase>& pad : ownerships)
        if (pad) call(*pad);
    for (const Ref<PayStation>& pad : roomUpgrades)
        if (pad) call(*pad);
}

void ComponentManager::ActiveHealingJourney() {
    ForEachPad([](PayStation& pad) { pad.HealtyJourneyActive(); });
}

void ComponentManager::DisabledHeailngJourney() {
    ForEachPad([](PayStation& pad) { pad.HealtyJourneyDisabled(); });
}

void ComponentManager::Describe(Report& report) const { report("highestPrice", HighestPrice()); }
