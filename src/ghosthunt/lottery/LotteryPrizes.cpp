#include "ghosthunt/lottery/LotteryPrizes.h"

#include <algorithm>

#include "economy/MoneyGemUICanvas.h"
#include "engine/Store.h"
#include "features/CharacterManager.h"
#include "mechanics/money/WalletBase.h"
#include "services/EventManager.h"

namespace {
constexpr int kMostSeconds = 3600;

struct LotteryCharacter {
    int index;
    const char* key;  // there once the character is the player's
};
constexpr LotteryCharacter kCharacters[] = {{20, "FrankCharachterLotteryReward"},
                                            {21, "DrPriceCharachterLotteryReward"}};
const LotteryCharacter& CharacterOf(const RewardFeatures& prize) { return kCharacters[prize.count != 0]; }

const char* KeyOf(RewardType visit) {
    return visit == RewardType::Booster ? "lotteryBoosterSeconds" : "lotteryTipHelperSeconds";
}

void Receive(const LotteryCharacter& character) {
    Store().SetInt(character.key, 1);
    if (auto* characters = CharacterManager::Instance()) characters->UnlockLotteryCharacter(character.index);
}

void Promise(const RewardFeatures& prize, std::string_view source) {
    static constexpr const char* kNames[] = {"", "Money", "Gem", "Token", "Potion"};
    WalletBase& wallet = Hospital().Wallet();
    Currency currency = prize.Pays();
    wallet.Promise(currency, prize.count);
    EventManager::IncomeTransactionEvent(kNames[size_t(currency)], prize.count,
                                         wallet.Balance(currency) + wallet.Promised(currency), "GhostHunting",
                                         source);
}
}  // namespace

void LotteryPrizes::Book(const RewardFeatures& prize, std::string_view source) {
    if (prize.Type == RewardType::Character) return Receive(CharacterOf(prize));
    if (prize.IsVisit()) return ChangeSecondsDue(prize.Type, prize.count);
    Promise(prize, source);
}

void LotteryPrizes::ShowAtOnce(const RewardFeatures& prize) {
    if (prize.Pays() != Currency::None) Hospital().Wallet().Deliver(prize.Pays(), prize.count);
}

void LotteryPrizes::Show(const RewardFeatures& prize, SceneObject& from) {
    auto* icons = MoneyGemUICanvas::Instance();
    if (!icons || prize.Type == RewardType::Cash) ShowAtOnce(prize);
    if (!icons || prize.Pays() == Currency::None) return;
    float count = float(prize.count);
    if (prize.Type == RewardType::Cash) return icons->UIMoneyEffectForLottery(&from, count);
    // From now on the icons in the air stand for it.
    Hospital().Wallet().Promise(prize.Pays(), -prize.count);
    if (prize.Type == RewardType::Heart) icons->UILotteryHearthAdd(&from, count, true);
    if (prize.Type == RewardType::Diamond) icons->UILottertySystemGemEffect(&from, count, true);
    if (prize.Type == RewardType::Chips) icons->UITokenEffectLotteryPop(&from, count, true);
}

// ---- Visits

int LotteryPrizes::SecondsDue(RewardType visit) { return Store().GetCount(KeyOf(visit), kMostSeconds); }

void LotteryPrizes::ChangeSecondsDue(RewardType visit, int seconds) {
    int due = std::clamp(SecondsDue(visit) + seconds, 0, kMostSeconds);
    due > 0 ? Store().SetInt(KeyOf(visit), due) : Store().Delete(KeyOf(visit));
}

bool LotteryPrizes::IsVisitDue() {
    return SecondsDue(RewardType::Booster) > 0 || SecondsDue(RewardType::TipHelper) > 0;
}

// ---- Characters

bool LotteryPrizes::IsTaken(const RewardFeatures& character) {
    return Store().Has(CharacterOf(character).key);
}
