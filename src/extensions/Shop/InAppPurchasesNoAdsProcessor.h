// Does something for players without adverts.
#pragma once
#include "extensions/Shop/InAppPurchaseController.h"

namespace Quillon::Extensions {

// At the start of the scene, and when the adverts go.
class InAppPurchasesNoAdsProcessor final : public Component {
public:
    Event<> OnNoAdsBought;

    void Process() {
        if (InAppPurchaseController::IsRemoveAdsPurchased()) OnNoAdsBought();
    }

    void OnCreated() override {
        Process();
        InAppPurchaseController::OnPurchaseCompleted.Add(this, [this](std::string_view, bool isSuccess) {
            if (isSuccess) Process();
        });
    }
};

}  // namespace Quillon::Extensions
