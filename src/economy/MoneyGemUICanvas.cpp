#include "economy/MoneyGemUICanvas.h"

#include <cmath>

#include "engine/Tween.h"
#include "mechanics/money/FlightTable.h"
#include "mechanics/money/PayStation.h"
#include "mechanics/screen/HudBase.h"

void MoneyGemUICanvas::OnCreated() {
    if (Instance()) return;  // a second one in the scene doesn't take over
    BecomeInstance();
    PayStation::OnAmmunition.Add(
        this, [this](SceneObject& pad, int count) { UIAmmoMaterialPopEffect(&pad, count, true); });
}

// ---- Money

void MoneyGemUICanvas::UIMoneyEffect(SceneObject* spawnPos, float count, float duration, float delay) {
    FlyIcons(FlightTable::kMoneyStraight, count,
             {Object(), spawnPos, MoneyDestinationTransform, duration, delay});
    Run(BounceMoneyIcon());
}

void MoneyGemUICanvas::UIMoneyEffectPop(SceneObject* spawnPos, float count) {
    FlyIcons(FlightTable::kMoneyPop, count, {Object(), spawnPos, MoneyDestinationTransform});
    Run(BounceMoneyIcon());
}

Routine MoneyGemUICanvas::UIMoneyEffectPopForEmergency(Ref<SceneObject> spawnPos, float count) {
    constexpr int kFramesBetween = 4;
    for (int left = IconFlights::IconsFor(count, FlightTable::kMoneyFountain.mostIcons); left > 0; left--) {
        FlyIcons(FlightTable::kMoneyFountain, 1, {Object(), spawnPos, MoneyDestinationTransform});
        PulseStart(spawnPos.Get());
        for (int i = 0; i < kFramesBetween; i++) co_await NextFrame();
    }
    Run(BounceMoneyIcon());
}

void MoneyGemUICanvas::UIMoneyEffectForLottery(SceneObject* spawnPos, float count) {
    FlyIcons(FlightTable::kMoneyPop, count, {Object(), spawnPos, MoneyDestinationTransform});
}

Routine MoneyGemUICanvas::BounceMoneyIcon() {
    co_await Seconds(1.75);
    if (MoneyIconUI) ScaleTo(*MoneyIconUI, 1.2f, 0.1);
    co_await Seconds(0.2);
    if (MoneyIconUI) ScaleTo(*MoneyIconUI, 1, 0.1);
}

// ---- Gems

void MoneyGemUICanvas::UIGemEffect(SceneObject* spawnPos, float count, float duration, float delay) {
    FlyIcons(FlightTable::kGemStraight, count,
             {Object(), spawnPos, GemDestinationTransform, duration, delay});
}

void MoneyGemUICanvas::UIGemEffectForDailyQuest(float count, SceneObject* gameCanvas, float duration,
                                                float delay, bool addGem, SceneObject* gemStart) {
    // A part of a gem is none.
    FlyIcons(FlightTable::kQuestGem, std::floor(count),
             {gameCanvas ? gameCanvas : &Object(), gemStart, GemDestinationTransform, duration, 2 * delay,
              addGem});
    PulseStart(gemStart);
}

void MoneyGemUICanvas::UIHealingJourneyGemEffect(float count, SceneObject* startPosition, float duration,
                                                 float delay) {
    FlyIcons(FlightTable::kJourneyGem, count,
             {Object(), startPosition, GemDestinationTransform_HJ, duration, delay, true});
    PulseStart(startPosition);
}

void MoneyGemUICanvas::UILottertySystemGemEffect(SceneObject* spawnPos, float count, bool giveCurreny) {
    FlyIcons(FlightTable::kLotteryGem, count,
             {Object(), spawnPos, GemDestinationTransform, 1, 0, giveCurreny});
}

// ---- Stars, tokens, hearts, tickets

void MoneyGemUICanvas::UIStarEffectForEmergency(float count, SceneObject* startPosition, float duration,
                                                float delay) {
    FlyIcons(FlightTable::kWaveStar, count,
             {Object(), startPosition, Hospital().Hud().starDestination, duration, delay});
    PulseStart(startPosition);
}

void MoneyGemUICanvas::UIChipsEffect(float count, SceneObject* startPosition, float duration, float delay,
                                     bool giveCurreny) {
    FlyIcons(FlightTable::kTokenBurst, count,
             {Object(), startPosition, chipsDestination, duration, delay, giveCurreny});
}

void MoneyGemUICanvas::UITokenEffectPop(SceneObject* spawnPos, float count, bool giveCurreny) {
    FlyIcons(FlightTable::kTokenPop, count, {Object(), spawnPos, chipsDestination, 1, 0, giveCurreny});
}

void MoneyGemUICanvas::UITokenEffectLotteryPop(SceneObject* spawnPos, float count, bool giveCurreny) {
    FlyIcons(FlightTable::kTokenPop, count, {Object(), spawnPos, chipsDestinationLottery, 1, 0, giveCurreny});
}

void MoneyGemUICanvas::UILotteryHearthAdd(SceneObject* spawnPos, float count, bool giveCurreny) {
    FlyIcons(FlightTable::kHeartPop, count, {Object(), spawnPos, hearhDestination, 1, 0, giveCurreny});
}

void MoneyGemUICanvas::UITicketPopEffect(bool giveCurreny) {
    FlyIcons(FlightTable::kTicket, 1, {ticketDestination, nullptr, ticketDestination, 1, 0, giveCurreny});
}

void MoneyGemUICanvas::UIHealingJourneyToken(float count, float duration, float delay) {
    FlyIcons(FlightTable::kJourneyPoint, count,
             {Object(), nullptr, journeyDestination, duration, delay, true});
}

// ---- For the ghost hunt

void MoneyGemUICanvas::UIWeaponEffectPop(SceneObject* spawnPos, float count, bool giveCurrency) {
    FlyIcons(FlightTable::kAmmunitionPop, count, {Object(), spawnPos, weaponDestination, 1, 0, giveCurrency});
}

void MoneyGemUICanvas::UIWeaponEffectPopSmall(SceneObject* spawnPos, float count, bool giveCurrency) {
    FlyIcons(FlightTable::kAmmunitionSmall, count,
             {headerCanvas, weaponSpawnPoint, weaponNewDestination, 0.6, 0, giveCurrency});
}

void MoneyGemUICanvas::UIAmmoMaterialPopEffect(SceneObject* spawnPos, int count, bool giveCurreny) {
    FlyIcons(FlightTable::kMaterialPop, float(count),
             {Object(), nullptr, ammoMaterialTransform, 1, 0, giveCurreny});
}

// The thing from which a prize flies off swells for a moment.
void MoneyGemUICanvas::PulseStart(SceneObject* start) {
    if (start) PunchScale(*start, start->LocalScale() * 0.4f, 0.2, 1, 0);
}
