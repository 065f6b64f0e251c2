// The button of a product that costs videos.
#pragma once
#include <string>

#include "engine/interface/Button.h"
#include "engine/interface/Label.h"
#include "porting/VideoGifts.h"

namespace Quillon::Extensions {

// Each press plays one video; the text tells how many were watched.
class InAppPurchasesProductPurchaseButton final : public Component {
public:
    Ref<Button> _buttonCached;
    Ref<Label> timesText;
    std::string productId;  // in the catalogue
    Kx::VideoGifts::GiftId giftId = Kx::VideoGifts::ALL;

    void PurchaseProduct();
    void RefreshCurWatch() const;

    void OnCreated() override;
    void OnShown() override;
};

}  // namespace Quillon::Extensions
