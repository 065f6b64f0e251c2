// Shows what a product is called.
#pragma once
#include <string>

#include "engine/interface/Label.h"
#include "extensions/Shop/InAppPurchaseController.h"

namespace Quillon::Extensions {

class InAppPurchasesProductNameLabel final : public Component {
public:
    Ref<Label> _label;
    std::string productId;  // in the catalogue

    void OnStarted() override { _label->SetText(InAppPurchaseController::GetItemNameString(productId)); }
};

}  // namespace Quillon::Extensions
