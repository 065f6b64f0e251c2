// How one of the offers that last for a while is shown.
#pragma once
#include <string>
#include <vector>

#include "engine/SceneObject.h"

class Label;
namespace Quillon::Extensions {
class InAppPurchasesProductPriceLabelBeforeDiscount;
}

struct ProductDisplay {
    using PriceBefore = Quillon::Extensions::InAppPurchasesProductPriceLabelBeforeDiscount;

    std::string productName;  // also its row in the table of offers
    Ref<SceneObject> productPopup;
    Ref<SceneObject> productPopupButton;   // in the HUD
    Ref<SceneObject> productMarketObject;  // in the shop
    Ref<SceneObject> popupLastChanceBadge;
    float productRealTimeCountdown = 0;  // minutes, where the table says nothing
    bool hasItsOwnTime = false;          // it comes and goes by itself, whatever the countdowns say
    std::vector<Ref<Label>> productTimerTexts;
    Ref<Label> popupDiscount1, marketDiscount, buttonDiscount;  // any may be missing
    Ref<PriceBefore> popupPriceLabelBeforeDiscount1, marketPriceLabelBeforeDiscount1;
};
