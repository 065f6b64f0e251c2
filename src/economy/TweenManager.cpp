#include "economy/TweenManager.h"

#include <utility>

#include "core/EventManager.h"
#include "core/MervikVibration.h"
#include "core/SoundManager.h"
#include "engine/Report.h"
#include "features/CharacterManager.h"
#include "mechanics/MoneyNotes.h"
#include "mechanics/WalletBase.h"

int TweenManager::Bonus() const {
    auto* characters = CharacterManager::Instance();
    return characters ? characters->currentCharacterIncome : 0;
}

void TweenManager::MoneyCollectAnimation(SceneObject& money, SceneObject& target, int moneyValue,
                                         Callback callback) {
    collecting = true;
    if (moneyValue != 0) Pulse(false);
    Fly(money, target, moneyValue + Bonus(), {}, std::move(callback));
}

void TweenManager::MoneyCollectAnimationAllMoney(SceneObject& money, SceneObject& target, int moneyValue) {
    SoundManager::Play(SoundEffects::CoinPickup);
    collecting = true;
    Pulse(false);
    Fly(money, target, moneyValue + Bonus(),
        {.rise = 0.4, .home = 0.35, .smaller = 1.25f, .ease = Ease::OutCirc});
}

void TweenManager::Landing(const SceneObject& money, int credit) {
    if (NoteValue(money) != 0) {
        Pulse(true);
        SoundManager::Play(SoundEffects::CoinPickupEnd);
    }
    if (SceneObject* second = Object().Child(1)) second->Hide();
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
    EventManager::IncomeTransactionEvent("Money", 500, Hospital().Wallet().totalCurrency, "specialTask",
                                         lastSpecialTaskName);
}

void TweenManager::Describe(Report& report) const {
    report("collecting", collecting)("inTheAir", OpenAmount());
}
