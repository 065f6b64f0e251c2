#include "extensions/Shop/DailyOffersButton.h"

#include <algorithm>

#include "core/ComponentManager.h"
#include "engine/Report.h"
#include "engine/Store.h"
#include "engine/Text.h"
#include "mechanics/money/FlightTable.h"
#include "mechanics/money/WalletBase.h"
#include "mechanics/screen/HudBase.h"

void DailyOffersButton::OnCreated() {
    button->SetClick(this, [this] { GetButton(); });
}

void DailyOffersButton::OnShown() {
    if (!Store().Has(LimitKey())) Store().SetInt(LimitKey(), purchaseLimit);
    SetButton();
}

void DailyOffersButton::SetButton() {
    if (type == OfferType::Money)
        prizeAmount = ComponentManager::GetMoneyBagValueVet() / (index == 0 ? 2 : 1);
    purchaseLimit = Store().GetCount(LimitKey(), purchaseMaxLimit);
    prizeAmountText->SetText(HudBase::ValueText(prizeAmount, {}));
    purchaseLimitText->SetText(Format("采购限额: {0}/{1}", purchaseLimit, purchaseMaxLimit));
    bool isLeft = purchaseLimit > 0;
    notification->SetActive(index == 0 && isLeft);
    doneCover->SetActive(!isLeft);
    button->isClickable = isLeft;
}

void DailyOffersButton::Refill() {
    Store().SetInt(LimitKey(), purchaseMaxLimit);
    if (IsActive()) SetButton();
}

void DailyOffersButton::GetButton() {
    if (purchaseLimit <= 0) return;
    GiveReward();
    Store().SetInt(LimitKey(), purchaseLimit - 1);
    SetButton();
}

// The icons only show it: what they fly for is credited already.
void DailyOffersButton::GiveReward() {
    constexpr float kCoins = 10;
    WalletBase& wallet = Hospital().Wallet();
    SceneObject* canvas = IconFlights::Instance() ? &IconFlights::Instance()->Object() : nullptr;
    if (type == OfferType::Money) {
        wallet.UpdateCurrency(prizeAmount);
        FlyIcons(FlightTable::kDailyMoney, kCoins, {canvas, Object(), moneyDestination, 1, 0.05});
    } else {
        wallet.UpdateGem(prizeAmount);
        FlyIcons(FlightTable::kDailyGem, float(prizeAmount), {canvas, Object(), gemDestination, 1, 0.05});
    }
}

void DailyOffersButton::Describe(Report& report) const {
    report("prizeAmount", prizeAmount)("purchaseLimit", purchaseLimit);
}
