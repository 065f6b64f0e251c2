#include "vet/economy/SaveSystemVet.h"

#include "mechanics/money/WalletBase.h"
#include "services/EventManager.h"
#include "services/Reward.h"

void SaveSystemVet::OnCreated() {
    BecomeInstance();
    SaveBase::OnCreated();
}

FirstGrants SaveSystemVet::Grants() const { return {.money = Reward::For("hospital_2").money, .tickets = 3}; }

void SaveSystemVet::ReportFirstMoney(int money) const {
    EventManager::MoneyTransactionEvent("Money", money, Hospital().Wallet().totalCurrency, "AddMoney",
                                        "FirstMoneyVet");
}
