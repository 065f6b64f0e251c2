#include "ghosthunt/WeaponExchange.h"

#include "engine/Report.h"
#include "engine/interface/Kit.h"
#include "mechanics/money/WalletBase.h"
#include "mechanics/screen/NumberTexts.h"
#include "porting/MyTipManager.h"
#include "services/EventManager.h"

void WeaponExchange::OnShown() {
    if (exchangeAmountTM) exchangeAmountTM->SetText(FormatNumber(exchangeAmount));
    if (priceTM) priceTM->SetText(std::to_string(newPrize));
    CheckCanBuy();
}

void WeaponExchange::CheckCanBuy() {
    canBuy = Hospital().Wallet().totalGem >= newPrize;
    if (priceTM) Kit::ShowAffordable(*priceTM, canBuy);
}

void WeaponExchange::MakeExchange() {
    CheckCanBuy();
    if (!canBuy) return Kx::MyTipManager::ShowTip("钻石不足");

    WalletBase& wallet = Hospital().Wallet();
    wallet.UpdateEventAmmo(exchangeAmount);
    wallet.UpdateGem(-newPrize);
    std::string paid = std::to_string(newPrize);
    EventManager::MoneyTransactionEvent("Gem", newPrize, wallet.totalGem, "ExchangePanel",
                                        "SpendedGem" + paid);
    EventManager::IncomeTransactionEvent("EventAmmo", exchangeAmount, wallet.totalEventAmmo, "ExchangePanel",
                                         "EarnedAmmo" + std::to_string(exchangeAmount));
    OnExchanged(FormatNumber(exchangeAmount));
    EventManager::PopupAction("ammoOffer" + paid, "weaponExchange");
    CheckCanBuy();
}

void WeaponExchange::Describe(Report& report) const {
    report("price", newPrize)("amount", exchangeAmount)("canBuy", canBuy);
}
