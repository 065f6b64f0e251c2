// Only one of two models of the premium helper is shown: that of the shop, or that of the offer above it.
#pragma once
#include "engine/SceneObject.h"

// On each of the two panels.
class PremiumCleaner3DCheck final : public Component {
public:
    bool isPremiumCleanerPopUp = false, isIAPStore = false;
    Ref<SceneObject> IAPStore;

    void OnShown() override;
    void OnHidden() override;

private:
    static void ShowModels(bool inPopUp, bool inStore);
};
