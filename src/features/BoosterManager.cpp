#include "features/BoosterManager.h"

#include "engine/Store.h"
#include "mechanics/player/BoosterBase.h"
#include "services/EventManager.h"
#include "services/SoundManager.h"
#include "services/database/DatabaseController.h"

using Quillon::Extensions::Database::DatabaseController;

double BoosterManager::GetCooldown() const {
    constexpr double kUsual = 30;  // seconds
    double seconds = DatabaseController::CooldownOf("booster");
    return seconds > 0 ? seconds : kUsual;
}

OfferSettings BoosterManager::Settings() const {
    return {.placement = "item_mfzs",
            .priceEntry = "booster",
            .category = "Booster",
            .gemSource = "BoosterGemPay",
            .shopReason = "boosterPanel"};
}

OfferView::Ways BoosterManager::Ways() const {
    return Store().Has("EventsGemOptionActive") ? OfferView::Ways::GemsAndVideo : OfferView::Ways::Video;
}

bool BoosterManager::IsFirstRide() const { return !Store().Has("FirstBooster"); }

void BoosterManager::AnnounceOffer() const {
    SoundManager::Play(currentBooster->Kinds()[size_t(currentBooster->typeInt)].offered);
}

void BoosterManager::Bought(PaidWith how) const {
    if (how == PaidWith::Nothing) EventManager::FreeBoosterEvent();
    if (how == PaidWith::Gems)
        SoundManager::Play(currentBooster->Kinds()[size_t(currentBooster->typeInt)].bought);
}
