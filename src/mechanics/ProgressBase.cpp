#include "mechanics/ProgressBase.h"

#include <algorithm>

#include "engine/Log.h"
#include "engine/Report.h"
#include "engine/Store.h"
#include "engine/Text.h"
#include "mechanics/SaveBase.h"
#include "mechanics/WalletBase.h"
#include "services/remoteconfig/RemoteConfigurationController.h"

using Quillon::Extensions::RemoteConfiguration::RemoteConfigurationController;

void ProgressBase::Describe(Report& report) const {
    report("level", currentLevel)("stars", currentStar)("target", targetStar);
    report("levelingUp", !LevelUpPanelFinished)("receptionists", receptionistCount);
}

std::string ProgressBase::GetTjName(int level) const { return GetHspName() + NumberText(level, "D2"); }

float ProgressBase::NeedOf(int level) const {
    if (level < 0 || levelStarNeeds.empty()) return 0;
    return levelStarNeeds[std::min(size_t(level), levelStarNeeds.size() - 1)];
}

std::string ProgressBase::CacheKey() const { return "cachedLevel" + std::to_string(StateID); }

void ProgressBase::RestoreLevel() {
    SaveBase& save = Hospital().Save();
    currentLevel = std::clamp(save.LoadLevel(), 0, maxLevel);
    int reached = std::min(Store().GetInt(CacheKey()), maxLevel);
    if (currentLevel < reached) {
        // The stars were there, the prize wasn't yet.
        currentLevel = reached;
        save.SaveLevel(reached);
        Store().SetInt(CacheKey(), -1);
        PayPrize(reached);
    }
    currentStar = std::max(save.LoadStar(), 0.0f);
    targetStar = NeedOf(currentLevel);
    OnStarAmountChange(currentStar);
}

static int Entry(const std::vector<int>& list, int level) {
    return size_t(level) < list.size() ? list[size_t(level)] : 0;
}
int ProgressBase::MoneyPrize(int level) const {
    return Entry(RemoteConfigurationController::IsABTest() ? levelPrizes2 : levelPrizes, level);
}
int ProgressBase::TokenPrize(int level) const { return Entry(tokenPrizes, level); }

void ProgressBase::PayPrize(int level) {
    Hospital().Wallet().UpdateCurrency(MoneyPrize(level));
    Hospital().Wallet().UpdateToken(TokenPrize(level));
}

// ---- What levels open

void ProgressBase::ShowLevel(int level) {
    if (size_t(level) >= levelUnlocks.size()) return;
    for (auto& object : levelUnlocks[level].unlockObjects)
        if (object) object->Show();
    for (auto& object : levelUnlocks[level].lockObjects)
        if (object) object->Hide();
}

void ProgressBase::ShowReception() {
    for (auto& object : ReceptionObjects)
        if (object) object->Hide();
    if (size_t(currentLevel) < ReceptionObjects.size() && ReceptionObjects[currentLevel])
        ReceptionObjects[currentLevel]->Show();
}

void ProgressBase::OpenProgressUnlocks() {
    for (int level = 0; level <= currentLevel; level++) ShowLevel(level);
    ShowReception();
}

void ProgressBase::UnlockReception(bool buy) {
    constexpr int kMost = 3;
    std::string key = Hospital().Key("reception");
    int places = Store().GetInt(key, buy ? 0 : 1);
    if (Store().Has(key) && (places < 1 || places > kMost)) {
        Log::Warning("hata!");
        return;
    }
    receptionistCount = std::min(places + int(buy), kMost);
    Store().SetInt(key, receptionistCount);
}
