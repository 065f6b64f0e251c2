#include "vet/economy/BoosterManagerVet.h"

#include "services/SoundManager.h"

OfferSettings BoosterManagerVet::Settings() const {
    return {.placement = "item_mfzs",
            .category = "Booster",
            .gemSource = "BoosterGemPay",
            .shopReason = "boosterPanel",
            .defaultPrice = 3};
}

void BoosterManagerVet::AnnounceOffer() const { SoundManager::Play(SoundEffects::DailyQuestPanel); }
