#include "features/HealingJourneyBar.h"

#include <algorithm>

#include "economy/MoneyGemUICanvas.h"
#include "engine/Store.h"
#include "features/CharacterManager.h"
#include "features/HealingJourneyManager.h"
#include "mechanics/money/WalletBase.h"
#include "mechanics/player/BoosterManagerBase.h"
#include "services/EventManager.h"
#include "services/database/DatabaseController.h"

using Quillon::Extensions::Database::DatabaseController;

namespace {
constexpr const char* kTable = "Healing";
constexpr const char* kKinds[] = {"Token", "Booster", "Gem", "Skin"};
constexpr int kCharacters[] = {18, 19};

int Read(int row, const char* column) {
    return DatabaseController::GetInt(kTable, std::to_string(row), column);
}

CloudRewardType ReadKind(int row, const char* column) {
    std::string_view name = DatabaseController::GetString(kTable, std::to_string(row), column).value_or("");
    const auto* found = std::ranges::find(kKinds, name);
    return found == std::end(kKinds) ? CloudRewardType::Chips : CloudRewardType(found - kKinds);
}
}  // namespace

HealingJourneyBar::HealingJourneyBar(int index)
    : RequiredXP(Read(index + 1, "expValue")),
      // A level's price stands with the one before it.
      GemPrice(index == 0 ? 3 : Read(index, "gemValue")),
      normalCloud(index + 1, false),
      premiumCloud(index + 1, true) {}

Cloud::Cloud(int row, bool isPremium)
    : type(ReadKind(row, isPremium ? "premiumType" : "normalType")),
      count(Read(row, isPremium ? "premiumValue" : "normalValue")),
      key((isPremium ? "cloud_p_" : "cloud_n_") + std::to_string(row - 1)),
      videoKey(key + "_Unlock"),
      prizeId((isPremium ? "PremiumPrize" : "Prize") + std::to_string(row)),
      isPremium(isPremium) {}

const char* Cloud::Kind() const { return kKinds[size_t(type)]; }
int Cloud::Character() const { return kCharacters[count == 0 ? 0 : 1]; }

// ---- Claimed once

bool Cloud::IsCollected() const { return Store().GetInt(key) == 1; }

void Cloud::BeginSeason() {
    if (type != CloudRewardType::Skin) Store().Delete(key);
}

void Cloud::Collect() {
    Store().SetInt(key, 1);
    auto* icons = MoneyGemUICanvas::Instance();
    auto* rides = BoosterManagerBase::Instance();
    auto* characters = CharacterManager::Instance();
    const WalletBase& wallet = Hospital().Wallet();
    switch (type) {
        case CloudRewardType::Chips:
            EventManager::IncomeTransactionEvent(Kind(), count, wallet.totalToken + count, "HealingJourney",
                                                 prizeId);
            if (icons) icons->UITokenEffectPop(rewardImage.Get(), float(count), true);
            break;
        case CloudRewardType::Diamond:
            EventManager::IncomeTransactionEvent(Kind(), count, wallet.totalGem + count, "HealingJourney",
                                                 prizeId);
            if (icons) icons->UIHealingJourneyGemEffect(float(count), rewardImage.Get(), 1, 0.1f);
            break;
        case CloudRewardType::Booster:
            HealingJourneyManager::Instance()->ClosePanel();
            if (rides) rides->Run(rides->RewardBoosterForHj(float(count) * 60));
            break;
        case CloudRewardType::Skin:
            if (count > 0) Store().SetInt(HealingJourneyManager::kMainPrizeTaken, 1);
            characters ? characters->UnlockHealingJourneyCharacter(Character())
                       : CharacterManager::UnlockCharacterWithRestore(Character());
            break;
    }
    EventManager::HealingJourneyRewardClaimed(isPremium ? "collectedPremium" : "collected", prizeId, Kind());
}

// ---- Videos

int Cloud::WatchedVideos() const { return Store().GetCount(videoKey, skinUnlock_VIDEO); }

bool Cloud::CountVideo() {
    if (type != CloudRewardType::Skin) return true;
    int watched = std::min(WatchedVideos() + 1, skinUnlock_VIDEO);
    Store().SetInt(videoKey, watched);
    return watched == skinUnlock_VIDEO;
}
