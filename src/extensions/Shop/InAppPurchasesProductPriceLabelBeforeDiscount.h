// Shows what a product cost before it became cheaper.
#pragma once
#include <string>

#include "engine/interface/Label.h"
#include "extensions/Shop/InAppPurchaseController.h"

namespace Quillon::Extensions {

class InAppPurchasesProductPriceLabelBeforeDiscount final : public Component {
public:
    Ref<Label> _label;
    std::string productId;     // in the catalogue
    int _discountAmount = 50;  // percent

    void SetDiscountEventAgain(int newDiscountAmount) {
        _discountAmount = newDiscountAmount;
        Show();
    }
    void OnShown() override { Show(); }

private:
    void Show() {
        _label->SetText(
            InAppPurchaseController::GetItemPriceStringBeforeDiscount(productId, float(_discountAmount)));
    }
};

}  // namespace Quillon::Extensions
