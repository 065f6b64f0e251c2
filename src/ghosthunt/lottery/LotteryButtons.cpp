#include "ghosthunt/lottery/LotteryButtons.h"

#include "engine/Parts.h"
#include "engine/Report.h"
#include "ghosthunt/lottery/LotteryRewardSystem.h"
#include "ghosthunt/lottery/LotteryShopManager.h"
#include "mechanics/money/WalletBase.h"
#include "services/EventManager.h"

void LotteryButtons::OnCreated() {
    WalletBase::OnBalanceChanged.Add(this, [this](Currency currency) {
        if (currency == Currency::Tickets) LotteryNotifActive();
    });
    lotteryRewardSystem->OnSpinPaid.Add(this, [this] { LotteryNotification(false); });
}

// ---- Pages

void LotteryButtons::OpenLottery(bool withButton) {
    if (withButton)
        EventManager::PopupOpenedEvent("LotteryPanel", "requiredClick", "LotteryShopPanel", "lotteryButton");
    lottery = true;
    OpenLast();
}

void LotteryButtons::OpenShop() { Run(TurnToShop()); }

Routine LotteryButtons::TurnToShop() {
    lotteryRewardSystem->TriggerFastForward();
    co_await Until([this] { return !lotteryRewardSystem->IsAnySpinActive(); });
    LotteryShopManager_->OpenPanel();
    EventManager::PopupOpenedEvent("LotteryShopPanel", "requiredClick", "LotteryPanel", "shopButton");
    lottery = false;
    OpenLast();
    ShopNotification(false);
    LotteryNotification(false);
}

// ---- Badges

void LotteryButtons::LotteryNotification(bool active) {
    callsToWheel = active;
    ShowBadges();
}

void LotteryButtons::ShopNotification(bool active) {
    callsToShop = active;
    ShowBadges();
}

void LotteryButtons::LotteryNotifActive() {
    if (lotteryRewardSystem->EnougTicket(LotteryRewardSystem::kTickets)) LotteryNotification(true);
}

void LotteryButtons::ShowBadges() const {
    SetShown(lotteryNotification, callsToWheel);
    SetShown(shopNotification, callsToShop);
    SetShown(NotificationObject, callsToWheel || callsToShop);
}

void LotteryButtons::Describe(Report& report) const {
    report("page", lottery ? "wheel" : "shop")("callsToWheel", callsToWheel)("callsToShop", callsToShop);
}
