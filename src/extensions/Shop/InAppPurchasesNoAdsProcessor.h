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

    void ProcessIfNoAds(std::string_view, bool success) {
        if (success) Process();
    }

    void OnCreated() override {
        Process();
        InAppPurchaseController::OnPurchaseCompleted.Add(
            this, [this](std::string_view id, bool success) { ProcessIfNoAds(id, success); });
    }
};

}  // namespace Quillon::Extensions
