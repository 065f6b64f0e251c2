// The shop, where nothing costs money: products are paid with videos.
#pragma once
#include <functional>

#include "engine/Component.h"
#include "extensions/Shop/MoneyPurchases.h"
#include "extensions/Shop/ProductContents.h"

namespace Quillon::Extensions {

// A product is handed out with the last video that it needs, and exactly once: the video is counted, the
// contents are booked and the count starts again in one frame, so the profile keeps all of it or nothing.
// A product that was paid while no hospital was open waits for the next one.
class InAppPurchaseController final : public Component,
                                      public Single<InAppPurchaseController>,
                                      public ProductContents,
                                      public MoneyPurchases {
public:
    static inline Event<GiftId> OnPurchasesRestored_DN;  // paid in full; others may have a part in it

    // `action` hears true after each video that was watched to its end, and nothing after others.
    static void BeginPurchase_DN(GiftId giftid, std::function<void(bool)> action);
    static bool IsOpen();                // new players get to know the hospital first
    static void CheckStarterBtn_Main();  // shows the ways to what can be had now
    static void SetSpecialPackHide();

    void OnCreated() override;
    void OnStarted() override;
    void Describe(Report& report) const override;

private:
    static void HandOut(GiftId giftId);
};

}  // namespace Quillon::Extensions

using Quillon::Extensions::InAppPurchaseController;
