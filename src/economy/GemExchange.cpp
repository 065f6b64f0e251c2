#include "economy/GemExchange.h"

#include <algorithm>
#include <cmath>
#include <limits>

#include "core/ComponentManager.h"
#include "engine/Report.h"
#include "engine/interface/Kit.h"
#include "extensions/Shop/InAppPurchaseInfo.h"
#include "mechanics/money/WalletBase.h"
#include "mechanics/screen/NumberTexts.h"
#include "porting/MyTipManager.h"
#include "services/EventManager.h"
#include "services/database/DatabaseController.h"

using Quillon::Extensions::Database::DatabaseController;

void GemExchange::OnStarted() { StateID = Hospital().Index(); }

void GemExchange::OnShown() {
    constexpr int kUsual = 3;  // the table's value at which the price is the scene's
    int scale = DatabaseController::GetInt("GemPoints", "gemExchangeMultiplier", "value");
    newPrize = scale > 0 ? int(std::floor(double(scale) / kUsual * price)) : price;
    CheckExchangeAmount();
    CheckCanBuy();
    if (priceTM) priceTM->SetText(std::to_string(newPrize));
}

void GemExchange::CheckExchangeAmount() {
    int64_t amount = int64_t(ComponentManager::GetMoneyBagValue()) * multiplier;
    exchangeAmount = int(std::clamp<int64_t>(amount, 0, std::numeric_limits<int>::max()));
    if (exhangeAmountTM) exhangeAmountTM->SetText(FormatNumber(exchangeAmount));
}

void GemExchange::CheckCanBuy() {
    canBuy = Hospital().Wallet().totalGem >= newPrize;
    if (priceTM) Kit::ShowAffordable(*priceTM, canBuy);
}

void GemExchange::MakeExchange() {
    CheckCanBuy();
    if (!canBuy) return Kx::MyTipManager::ShowTip("钻石不足");

    WalletBase& wallet = Hospital().Wallet();
    wallet.UpdateCurrency(exchangeAmount);
    wallet.UpdateGem(-newPrize);
    std::string paid = std::to_string(newPrize), got = std::to_string(exchangeAmount);
    EventManager::MoneyTransactionEvent("Gem", newPrize, wallet.totalGem, "ExchangePanel",
                                        "SpendedGem" + paid);
    EventManager::IncomeTransactionEvent("Money", exchangeAmount, wallet.totalCurrency, "ExchangePanel",
                                         "EarnedMoney" + got);
    if (auto* info = InAppPurchaseInfo::Instance())
        info->ShowMoneyBuyInfo(FormatNumber(exchangeAmount), pack);
    EventManager::PopupAction("cashOffer" + paid, "currencyExchange");
    CheckCanBuy();
}

void GemExchange::Describe(Report& report) const {
    report("price", newPrize)("amount", exchangeAmount)("canBuy", canBuy);
}
