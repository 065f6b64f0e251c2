#include "vet/economy/DailyQuestsVet.h"

#include "mechanics/money/WalletBase.h"
#include "vet/economy/UIManagerVet.h"

void DailyQuestsVet::OnCreated() {
    Single<DailyQuestsVet>::BecomeInstance();
    QuestsBase::OnCreated();
    isDailyActive = true;
}

void DailyQuestsVet::Pay(const DailyQuestBar& bar, int) {
    constexpr float kIcons = 3;
    Hospital().Wallet().Change(bar.currentQuest.prizeType, bar.currentQuest.prize);
    if (auto* hud = UIManagerVet::Instance()) hud->GemCollectUIEffect(kIcons, false);
}

void DailyQuestsVet::PayMainPrize() { Hospital().Wallet().UpdateGem(mainPrize); }
