// Shows what a product costs that can't be had for videos.
#pragma once
#include <string>

#include "engine/interface/Label.h"
#include "extensions/Shop/InAppPurchaseController.h"

namespace Quillon::Extensions {

class InAppPurchasesProductPriceLabel final : public Component {
public:
    Ref<Label> _label;
    std::string productId;  // in the catalogue

    void OnShown() override { _label->SetText(InAppPurchaseController::GetItemPriceString(productId)); }
};

}  // namespace Quillon::Extensions
