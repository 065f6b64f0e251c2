#include "economy/TweenManager.h"

#include <cmath>
#include <utility>

#include "engine/Report.h"
#include "engine/Tween.h"
#include "features/CharacterManager.h"
#include "mechanics/money/FlightTable.h"
#include "mechanics/money/MoneyNotes.h"
#include "mechanics/money/WalletBase.h"
#include "services/EventManager.h"
#include "services/MervikVibration.h"
#include "services/Reward.h"
#include "services/SoundManager.h"

void TweenManager::MoneyCollectAnimation(SceneObject& money, SceneObject& target, int moneyValue,
                                         Callback callback) {
    collecting = true;
    if (moneyValue != 0) Pulse(false);
    Fly(money, target, moneyValue + CharacterManager::Income(), {}, std::move(callback));
}

void TweenManager::MoneyCollectAnimationAllMoney(SceneObject& money, SceneObject& target, int moneyValue) {
    SoundManager::Play(SoundEffects::CoinPickup);
    collecting = true;
    Pulse(false);
    Fly(money, target, moneyValue + CharacterManager::Income(),
        {.rise = 0.4, .home = 0.35, .smaller = 1.25f, .ease = Ease::OutCirc});
}

void TweenManager::Landing(const SceneObject& money, int credit) {
    if (NoteValue(money) != 0) {
        Pulse(true);
        SoundManager::Play(SoundEffects::CoinPickupEnd);
    }
    if (SceneObject* sign = Object().Child(1)) sign->Hide();  // a scene may show one until money has landed
    totalCollectedMoney += credit;
    Run(CheckCollectingEnded(money.Tag()));
}

// However many notes fly, the phone trembles once in 0.05 s.
void TweenManager::Pulse(bool second) {
    if (!vibActive) Run(Vibration(second));
}

Routine TweenManager::Vibration(bool second) {
    vibActive = true;
    second ? MervikVibration::MoneyCollectSecond() : MervikVibration::MoneyCollectFirst();
    co_await Seconds(0.05);
    vibActive = false;
}

Routine TweenManager::CheckCollectingEnded(std::string tag) {
    co_await Seconds(1);
    if (!collecting) co_return;  // told already
    if (tag != "Untagged" && tag != "Money") {
        std::string source = tag == "specialRoom"   ? tag + std::to_string(playerLastStage)
                             : tag == "specialTask" ? lastSpecialTaskName
                                                    : "null";
        EventManager::IncomeTransactionEvent("Money", totalCollectedMoney, Hospital().Wallet().totalCurrency,
                                             tag, source);
    }
    totalCollectedMoney = 0;
    collecting = false;
}

void TweenManager::SpecialTaskMoneyEvent() {
    EventManager::IncomeTransactionEvent("Money", Reward::For("side_mission").money,
                                         Hospital().Wallet().totalCurrency, "specialTask",
                                         lastSpecialTaskName);
}

// ---- Icons

void TweenManager::UIGemEffectForDailyQuest(SceneObject* destination, float count, SceneObject* gameCanvas,
                                            float duration, float delay, bool addGem, SceneObject* gemStart) {
    FlyIcons(FlightTable::kDepartmentGem, std::floor(count),  // a part of a gem is none
             {gameCanvas, gemStart, destination, duration, 2 * delay, addGem});
    if (gemStart) PunchScale(*gemStart, gemStart->LocalScale() * 0.2f, 0.4, 1, 0);
}

void TweenManager::UIMoneyEffectDailyOffer(SceneObject* destination, float count, SceneObject* gameCanvas,
                                           float duration, float delay) {
    FlyIcons(FlightTable::kOfferMoney, count, {gameCanvas, nullptr, destination, duration, 2 * delay});
}

void TweenManager::UIGemEffecDailyOffer(SceneObject* destination, float count, SceneObject* gameCanvas,
                                        float duration, float delay, bool addGem) {
    FlyIcons(FlightTable::kOfferGem, count, {gameCanvas, nullptr, destination, duration, 2 * delay, addGem});
}

void TweenManager::Describe(Report& report) const {
    report("collecting", collecting)("inTheAir", OpenAmount());
}
