#include "economy/PremiumCleaner3DCheck.h"

#include "engine/Parts.h"
#include "mechanics/screen/HudBase.h"

void PremiumCleaner3DCheck::ShowModels(bool inPopUp, bool inStore) {
    if (!Hospital().IsOpen()) return;
    HudBase& hud = Hospital().Hud();
    SetShown(hud.PopPremiumCleaner3DModel, inPopUp);
    SetShown(hud.StorePremiumCleaner3DModel, inStore);
}

void PremiumCleaner3DCheck::OnShown() {
    ShowModels(isPremiumCleanerPopUp, !isPremiumCleanerPopUp && isIAPStore);
}
void PremiumCleaner3DCheck::OnHidden() { ShowModels(false, IAPStore && IAPStore->IsShown()); }
