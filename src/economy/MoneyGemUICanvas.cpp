#include "economy/MoneyGemUICanvas.h"

#include <cmath>

#include "engine/Tween.h"
#include "mechanics/money/IconFlights.h"
#include "mechanics/money/PayStation.h"
#include "mechanics/screen/HudBase.h"

namespace {

using enum FlightStyle::Shape;
constexpr int kMostNotes = 15, kMostGems = 40;

constexpr FlightStyle kMoneyPop{.icon = "MoneyUI", .shape = Pop, .mostIcons = kMostNotes};
constexpr FlightStyle kMoneyFountain{.icon = "MoneyUI",
                                     .shape = Burst,
                                     .mostIcons = kMostNotes,
                                     .spread = 50,
                                     .startScale = 0.5f,
                                     .burstScale = 1.5f};
constexpr FlightStyle kMoneyStraight{
    .icon = "MoneyUI", .shape = Straight, .mostIcons = kMostNotes, .burstScale = 1.5f};
constexpr FlightStyle kGemStraight{
    .icon = "GemUI", .shape = Straight, .mostIcons = 5, .burstScale = 1.5f, .isMirrored = true};
constexpr FlightStyle kQuestGem{.icon = "GemUI",
                                .shape = Burst,
                                .mostIcons = kMostGems,
                                .pays = Currency::Gems,
                                .startScale = 0.5f,
                                .burstScale = 1.25f,
                                .step = 0,
                                .feel = nullptr};
constexpr FlightStyle kJourneyGem{.icon = "GemUI",
                                  .shape = Burst,
                                  .pays = Currency::Gems,
                                  .spread = 50,
                                  .burstSeconds = 0.4f,
                                  .startScale = 0.25f,
                                  .burstScale = 1,
                                  .step = 0.02};
constexpr FlightStyle kLotteryGem{.icon = "LotteryGem", .shape = Pop, .pays = Currency::Gems};
constexpr FlightStyle kStarBurst{.icon = "StarUI",
                                 .shape = Burst,
                                 .spread = 50,
                                 .burstSeconds = 0.4f,
                                 .startScale = 1.1f,
                                 .burstScale = 1.1f};
constexpr FlightStyle kTokenBurst{.icon = "ChipsUI",
                                  .shape = Burst,
                                  .pays = Currency::Tokens,
                                  .spread = 50,
                                  .burstSeconds = 0.4f,
                                  .startScale = 1,
                                  .burstScale = 1};
constexpr FlightStyle kTokenPop{.icon = "ChipsUI", .shape = Pop, .pays = Currency::Tokens};
constexpr FlightStyle kHeartPop{.icon = "HearthUI", .shape = Pop, .pays = Currency::Hearts};
constexpr FlightStyle kTicket{.icon = "TicketUI",
                              .shape = Pop,
                              .mostIcons = 1,
                              .pays = Currency::Tickets,
                              .spread = 0,
                              .burstSeconds = 1,
                              .from = {300, -1055, 0},
                              .by = {200, 55, 0}};
constexpr FlightStyle kJourneyPoint{.icon = "HealingJourneyUI",
                                    .shape = Burst,
                                    .pays = Currency::JourneyPoints,
                                    .spread = 50,
                                    .burstSeconds = 0.4f,
                                    .startScale = 1,
                                    .burstScale = 1,
                                    .landingScale = 0.4f,
                                    .step = 0.1,
                                    .paysAfter = 0.15};
constexpr FlightStyle kAmmunitionPop{.icon = "WeaponUI", .shape = Pop, .pays = Currency::Ammunition};
constexpr FlightStyle kAmmunitionSmall{.icon = "WeaponUI",
                                       .shape = Straight,
                                       .pays = Currency::Ammunition,
                                       .startScale = 1.5f,
                                       .burstScale = 1.5f};
constexpr FlightStyle kMaterialPop{
    .icon = "AmmoMaterialUI", .shape = Pop, .pays = Currency::Material, .spread = 150, .burstSeconds = 0.6f};

}  // namespace

void MoneyGemUICanvas::OnCreated() {
    if (Instance()) return;  // a second one in the scene doesn't take over
    BecomeInstance();
    PayStation::OnAmmunition.Add(
        this, [this](SceneObject& pad, int count) { UIAmmoMaterialPopEffect(&pad, count, true); });
}

// ---- Money

void MoneyGemUICanvas::UIMoneyEffect(SceneObject* spawnPos, float count, float duration, float delay) {
    FlyIcons(kMoneyStraight, count, {Object(), spawnPos, MoneyDestinationTransform, duration, delay});
    Run(BounceMoneyIcon());
}

void MoneyGemUICanvas::UIMoneyEffectPop(SceneObject* spawnPos, float count) {
    FlyIcons(kMoneyPop, count, {Object(), spawnPos, MoneyDestinationTransform});
    Run(BounceMoneyIcon());
}

Routine MoneyGemUICanvas::UIMoneyEffectPopForEmergency(Ref<SceneObject> spawnPos, float count) {
    constexpr int kFramesBetween = 4;
    for (int left = IconFlights::IconsFor(count, kMostNotes); left > 0; left--) {
        FlyIcons(kMoneyFountain, 1, {Object(), spawnPos, MoneyDestinationTransform});
        PulseStart(spawnPos.Get());
        for (int i = 0; i < kFramesBetween; i++) co_await NextFrame();
    }
    Run(BounceMoneyIcon());
}

void MoneyGemUICanvas::UIMoneyEffectForLottery(SceneObject* spawnPos, float count) {
    FlyIcons(kMoneyPop, count, {Object(), spawnPos, MoneyDestinationTransform});
}

Routine MoneyGemUICanvas::BounceMoneyIcon() {
    co_await Seconds(1.75);
    if (MoneyIconUI) ScaleTo(*MoneyIconUI, 1.2f, 0.1);
    co_await Seconds(0.2);
    if (MoneyIconUI) ScaleTo(*MoneyIconUI, 1, 0.1);
}

// ---- Gems

void MoneyGemUICanvas::UIGemEffect(SceneObject* spawnPos, float count, float duration, float delay) {
    FlyIcons(kGemStraight, count, {Object(), spawnPos, GemDestinationTransform, duration, delay});
}

void MoneyGemUICanvas::UIGemEffectForDailyQuest(float count, SceneObject* gameCanvas, float duration,
                                                float delay, bool addGem, SceneObject* gemStart) {
    // A part of a gem is none.
    FlyIcons(kQuestGem, std::floor(count),
             {gameCanvas ? gameCanvas : &Object(), gemStart, GemDestinationTransform, duration, 2 * delay,
              addGem});
    PulseStart(gemStart);
}

void MoneyGemUICanvas::UIHealingJourneyGemEffect(float count, SceneObject* startPosition, float duration,
                                                 float delay) {
    FlyIcons(kJourneyGem, count,
             {Object(), startPosition, GemDestinationTransform_HJ, duration, delay, true});
    PulseStart(startPosition);
}

void MoneyGemUICanvas::UILottertySystemGemEffect(SceneObject* spawnPos, float count, bool giveCurreny) {
    FlyIcons(kLotteryGem, count, {Object(), spawnPos, GemDestinationTransform, 1, 0, giveCurreny});
}

// ---- Stars, tokens, hearts, tickets

void MoneyGemUICanvas::UIStarEffectForEmergency(float count, SceneObject* startPosition, float duration,
                                                float delay) {
    FlyIcons(kStarBurst, count, {Object(), startPosition, Hospital().Hud().starDestination, duration, delay});
    PulseStart(startPosition);
}

void MoneyGemUICanvas::UIChipsEffect(float count, SceneObject* startPosition, float duration, float delay,
                                     bool giveCurreny) {
    FlyIcons(kTokenBurst, count, {Object(), startPosition, chipsDestination, duration, delay, giveCurreny});
}

void MoneyGemUICanvas::UITokenEffectPop(SceneObject* spawnPos, float count, bool giveCurreny) {
    FlyIcons(kTokenPop, count, {Object(), spawnPos, chipsDestination, 1, 0, giveCurreny});
}

void MoneyGemUICanvas::UITokenEffectLotteryPop(SceneObject* spawnPos, float count, bool giveCurreny) {
    FlyIcons(kTokenPop, count, {Object(), spawnPos, chipsDestinationLottery, 1, 0, giveCurreny});
}

void MoneyGemUICanvas::UILotteryHearthAdd(SceneObject* spawnPos, float count, bool giveCurreny) {
    FlyIcons(kHeartPop, count, {Object(), spawnPos, hearhDestination, 1, 0, giveCurreny});
}

void MoneyGemUICanvas::UITicketPopEffect(bool giveCurreny) {
    FlyIcons(kTicket, 1, {ticketDestination, nullptr, ticketDestination, 1, 0, giveCurreny});
}

void MoneyGemUICanvas::UIHealingJourneyToken(float count, float duration, float delay) {
    FlyIcons(kJourneyPoint, count, {Object(), nullptr, journeyDestination, duration, delay, true});
}

// ---- For the ghost hunt

void MoneyGemUICanvas::UIWeaponEffectPop(SceneObject* spawnPos, float count, bool giveCurrency) {
    FlyIcons(kAmmunitionPop, count, {Object(), spawnPos, weaponDestination, 1, 0, giveCurrency});
}

void MoneyGemUICanvas::UIWeaponEffectPopSmall(SceneObject* spawnPos, float count, bool giveCurrency) {
    FlyIcons(kAmmunitionSmall, count,
             {headerCanvas, weaponSpawnPoint, weaponNewDestination, 0.6, 0, giveCurrency});
}

void MoneyGemUICanvas::UIAmmoMaterialPopEffect(SceneObject* spawnPos, int count, bool giveCurreny) {
    FlyIcons(kMaterialPop, float(count), {Object(), nullptr, ammoMaterialTransform, 1, 0, giveCurreny});
}

// The thing from which a prize flies off swells for a moment.
void MoneyGemUICanvas::PulseStart(SceneObject* start) {
    if (start) PunchScale(*start, start->LocalScale() * 0.4f, 0.2, 1, 0);
}
