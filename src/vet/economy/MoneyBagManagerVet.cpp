#include "vet/economy/MoneyBagManagerVet.h"

#include "core/ComponentManager.h"
#include "engine/Store.h"
#include "mechanics/progress/ProgressBase.h"
#include "services/TestGroupControl.h"

static constexpr const char* kHadOne = "FirstMoneyBag";

const MoneyBagManagerBase::Rules& MoneyBagManagerVet::Rule() const {
    static constexpr Rules rules{.poolKey = "MoneyBagVet",
                                 .gemKey = "GemOptionActive",
                                 .note = 100,
                                 .baseValue = ComponentManager::GetMoneyBagValueVet};
    return rules;
}

bool MoneyBagManagerVet::IsGift() const {
    constexpr int kLastLevel = 2;
    auto* test = TestGroupControl::Instance();
    return test && test->firstMoneyBagFree && !Store().Has(kHadOne) &&
           Hospital().Progress().currentLevel <= kLastLevel;
}

void MoneyBagManagerVet::PayMore() { Store().SetInt(kHadOne, 1); }
