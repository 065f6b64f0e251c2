#include "economy/PremiumCleaner3DCheck.h"

#include "economy/UIManager.h"

void PremiumCleaner3DCheck::ShowModels(bool inPopUp, bool inStore) {
    auto* hud = UIManager::Instance();
    if (!hud) return;
    if (hud->PopPremiumCleaner3DModel) hud->PopPremiumCleaner3DModel->SetActive(inPopUp);
    if (hud->StorePremiumCleaner3DModel) hud->StorePremiumCleaner3DModel->SetActive(inStore);
}

void PremiumCleaner3DCheck::OnShown() {
    ShowModels(isPremiumCleanerPopUp, !isPremiumCleanerPopUp && isIAPStore);
}
void PremiumCleaner3DCheck::OnHidden() { ShowModels(false, IAPStore && IAPStore->IsShown()); }
