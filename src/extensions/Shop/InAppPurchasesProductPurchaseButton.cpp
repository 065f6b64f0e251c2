#include "extensions/Shop/InAppPurchasesProductPurchaseButton.h"

#include "engine/Log.h"
#include "extensions/Shop/InAppPurchaseController.h"

namespace Quillon::Extensions {

void InAppPurchasesProductPurchaseButton::OnCreated() {
    _buttonCached->SetClick(this, [this] { PurchaseProduct(); });
}

void InAppPurchasesProductPurchaseButton::OnShown() {
    InAppPurchaseController::RegisterImpression(productId);
    RefreshCurWatch();
}

void InAppPurchasesProductPurchaseButton::PurchaseProduct() {
    if (!InAppPurchaseController::IsAvailableForPurchase(productId))
        return Log::Error("发生什么?{}", productId);
    // The answer may come when the scene has gone.
    InAppPurchaseController::BeginPurchase_DN(giftId,
                                              [self = Ref<InAppPurchasesProductPurchaseButton>(this)](bool) {
                                                  if (self) self->RefreshCurWatch();
                                              });
}

void InAppPurchasesProductPurchaseButton::RefreshCurWatch() const {
    if (timesText) timesText->SetText(Kx::VideoGifts::ShowCurWatched(giftId));
}

}  // namespace Quillon::Extensions
