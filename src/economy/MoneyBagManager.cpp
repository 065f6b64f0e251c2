#include "economy/MoneyBagManager.h"

#include "core/ComponentManager.h"
#include "economy/MoneyGemUICanvas.h"
#include "economy/UIManager.h"
#include "engine/Store.h"
#include "engine/interface/Label.h"
#include "ghosthunt/GhostManager.h"
#include "mechanics/money/WalletBase.h"
#include "mechanics/player/PlayerBase.h"
#include "services/EventManager.h"
#include "services/Reward.h"
#include "services/database/DatabaseController.h"

using Quillon::Extensions::Database::DatabaseController;

const MoneyBagManagerBase::Rules& MoneyBagManager::Rule() const {
    static constexpr Rules rules{.poolKey = "MoneyBag",
                                 .gemKey = "EventsGemOptionActive",
                                 .note = 50,
                                 .baseValue = ComponentManager::GetMoneyBagValue};
    return rules;
}

float MoneyBagManager::GetMoneyBagCooldown() const {
    float seconds = DatabaseController::CooldownOf("money_bag");
    return seconds == 0 ? 25 : seconds;
}

bool MoneyBagManager::MayOpen() const {
    auto* hud = UIManager::Instance();
    return !(hud && hud->PanelsContol()) && MoneyBagManagerBase::MayOpen();
}

void MoneyBagManager::ShowMore() {
    auto* ghosts = GhostManager::Instance();
    ammoPrizeActive = Store().Has("LotteryTutorialEnd") && ghosts && ghosts->ghostFeatureActive;
    if (ammoObject) ammoObject->SetActive(ammoPrizeActive);
}

void MoneyBagManager::PayMore() {
    auto* icons = MoneyGemUICanvas::Instance();
    if (!ammoPrizeActive || !icons) return;
    int material = Reward::For("money_bag").ammunition;
    icons->UIAmmoMaterialPopEffect(&Object(), material, true);
    EventManager::IncomeTransactionEvent("WeaponAmmo", material,
                                         Hospital().Wallet().totalEventAmmoMaterial + material,
                                         "GhostHunting", "MoneyBag");
}

void MoneyBagManager::Celebrate() {
    if (!dollarBlast) return;
    dollarBlast->Object().SetPosition(Hospital().Player().Object().Position());
    dollarBlast->BlastDollar();
}
