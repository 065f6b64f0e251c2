#include "economy/LevelUpPanel.h"

#include "economy/MoneyBagManager.h"
#include "economy/MoneyGemUICanvas.h"
#include "engine/Report.h"
#include "engine/Store.h"
#include "engine/Tween.h"
#include "features/CharacterManager.h"
#include "floor/CustomerIndicator.h"
#include "ghosthunt/GhostManager.h"
#include "mechanics/money/WalletBase.h"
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
    for (const Ref<SceneObject>& item : unlockedItems)
        if (item) item->Hide();
    if (newHospital) newHospital->Hide();
    LevelUpBase::OnShown();
    BlockCustomers(true);
    auto* bags = MoneyBagManager::Instance();
    if (bags && bags->MoneyBagCanvas) bags->MoneyBagCanvas->Hide();
    if (auto* ghosts = GhostManager::Instance()) SetAmmoPrize(ghosts->ghostFeatureActive);
}

void LevelUpPanel::OnHidden() {
    LevelUpBase::OnHidden();
    BlockCustomers(false);
    if (auto* characters = CharacterManager::Instance()) characters->charactersUnlock.clear();
}

Routine LevelUpPanel::ShowNews() {
    for (size_t i = 0; i < unlockedItems.size(); i++) {
        co_await Seconds(0.15);
        SoundManager::Play(SoundEffects::LevelUpMiniPop);
        if (unlockedItems[i]) PopIn(*unlockedItems[i], 0.3);
    }
    if (newHospital) PopIn(*newHospital, 0.3);
}

// The material is the player's from now on, as money and tokens are, however the game ends.
void LevelUpPanel::SetAmmoPrize(bool value) {
    if (value != ammoPrize)
        Hospital().Wallet().Promise(Currency::Material, value ? AmmunitionMaterial() : -AmmunitionMaterial());
    ammoPrize = value;
    if (ammoPrizeObject) ammoPrizeObject->SetActive(value);
}

void LevelUpPanel::Collected(int times) {
    if (!ammoPrize) return;
    Hospital().Wallet().Promise(Currency::Material, -AmmunitionMaterial());  // it comes now
    Hospital().Wallet().UpdateEventAmmoMaterial(AmmunitionMaterial() * times,
                                                times > 1 ? "LevelUpPrizeDouble" : "LevelUpPrize");
    if (auto* ghosts = GhostManager::Instance()) ghosts->UpdateAmmoMaterialProgress();
}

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
