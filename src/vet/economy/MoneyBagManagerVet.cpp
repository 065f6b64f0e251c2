#include "vet/economy/MoneyBagManagerVet.h"

#include "core/ComponentManager.h"

const MoneyBagManagerBase::Rules& MoneyBagManagerVet::Rule() const {
    static constexpr Rules rules{.poolKey = "MoneyBagVet",
                                 .gemKey = "GemOptionActive",
                                 .note = 100,
                                 .baseValue = ComponentManager::GetMoneyBagValueVet};
    return rules;
}
