#include "economy/LevelUpPanel.h"

#include "economy/MoneyBagManager.h"
#include "economy/MoneyGemUICanvas.h"
#include "engine/Report.h"
#include "engine/Store.h"
#include "engine/interface/UiTweens.h"
#include "features/CharacterManager.h"
#include "floor/CustomerIndicator.h"
#include "ghosthunt/GhostManager.h"
#include "mechanics/ProgressBase.h"
#include "mechanics/WalletBase.h"
#include "services/EventManager.h"
#include "services/Reward.h"
#include "services/SoundManager.h"

namespace {
int AmmunitionMaterial() { return Reward::For("level_up").ammunition; }

void BlockCustomers(bool isBlocked) {
    if (auto* indicator = CustomerIndicator::Instance()) indicator->blocked = isBlocked;
}
}  // namespace

// Gems are an option once a second room was bought.
bool LevelUpPanel::HasGemOption() const { return Store().Has("GemOptionActive"); }

void LevelUpPanel::OnShown() {
    LevelUpBase::OnShown();
    BlockCustomers(true);
    auto* bags = MoneyBagManager::Instance();
    if (bags && bags->MoneyBagCanvas) bags->MoneyBagCanvas->Hide();
    Run(Open());
}

void LevelUpPanel::OnHidden() {
    LevelUpBase::OnHidden();
    BlockCustomers(false);
    if (auto* characters = CharacterManager::Instance()) characters->charactersUnlock.clear();
}

Routine LevelUpPanel::StartAnimation() {
    const ProgressBase& progress = Hospital().Progress();
    int level = progress.currentLevel;
    ShowPrize(progress.MoneyPrize(level), progress.TokenPrize(level));
    EventManager::RVAppearEvent("LevelUpDouble", 2 * prize, "zone_" + std::to_string(level));
    SoundManager::Play(SoundEffects::LevelUpScreenPop);
    if (auto* ghosts = GhostManager::Instance()) SetAmmoPrize(ghosts->ghostFeatureActive);

    co_await Until([this] { return collected; });
    LetPrizeFly();
    // The light goes out with it: the counters below await the prize.
    if (backdrop) FadeTo(backdrop->Need<UiRect>(), 0, 0.5);
    if (Parent) co_await ScaleTo(*Parent, 0, 0.5).With(Ease::InBack);
    Hospital().Progress().LevelUpFinished();
    Object().Destroy();
}

// One thing after the other, so that each gets its look.
Routine LevelUpPanel::Open() {
    for (const Ref<SceneObject>& item : unlockedItems)
        if (item) item->Hide();
    for (const Ref<SceneObject>& part : {LevelUpText, NewDeparmentImage, Title, newHospital})
        if (part) part->Hide();
    if (Parent) PopIn(*Parent, 0.3);
    co_await Seconds(0.15);
    if (LevelUpText) PopIn(*LevelUpText, 0.3);
    co_await Seconds(0.15);
    if (NewDeparmentImage) PopIn(*NewDeparmentImage, 0.3);
    if (Title) PopIn(*Title, 0.25);
    for (size_t i = 0; i < unlockedItems.size(); i++) {
        co_await Seconds(0.15);
        SoundManager::Play(SoundEffects::LevelUpMiniPop);
        if (unlockedItems[i]) PopIn(*unlockedItems[i], 0.3);
    }
    if (newHospital) PopIn(*newHospital, 0.3);
}

void LevelUpPanel::SetAmmoPrize(bool value) {
    ammoPrize = value;
    if (ammoPrizeObject) ammoPrizeObject->SetActive(value);
}

void LevelUpPanel::Collected(int times) {
    if (!ammoPrize) return;
    Hospital().Wallet().UpdateEventAmmoMaterial(AmmunitionMaterial() * times,
                                                times > 1 ? "LevelUpPrizeDouble" : "LevelUpPrize");
    if (auto* ghosts = GhostManager::Instance()) ghosts->UpdateAmmoMaterialProgress();
}

// The claim has paid already.
void LevelUpPanel::LetPrizeFly() {
    constexpr float kNotes = 20;
    auto* icons = MoneyGemUICanvas::Instance();
    if (!icons) return;
    icons->UIMoneyEffectPop(prizeTM ? &prizeTM->Object() : nullptr, kNotes);
    icons->UITokenEffectPop(tokenPrizeTM ? &tokenPrizeTM->Object() : nullptr, float(tokenPrize), false);
    if (ammoPrize) icons->UIAmmoMaterialPopEffect(nullptr, float(AmmunitionMaterial()), false);
}

void LevelUpPanel::Describe(Report& report) const {
    LevelUpBase::Describe(report);
    report("isEndGamePanel", isEndGamePanel);
}
