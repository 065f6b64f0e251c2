#include "extensions/PiggyBank/PiggyBankPriceLabel.h"

#include "extensions/Shop/InAppPurchaseController.h"

namespace Quillon::Extensions::PiggyBank {

void PiggyBankPriceLabel::Redraw() const {
    if (!_showCurrentPrice && !_showPreDiscountPrice) return;
    const PiggyBankConfig& bank = PiggyBankController::CurrentPiggyBank();
    bool isCheaper = _showCurrentPrice && PiggyBankController::IsLastChance();
    _priceLabel->SetText(InAppPurchaseController::GetItemPriceString(isCheaper ? bank.inAppProductIdDiscounted
                                                                               : bank.inAppProductId));
}

}  // namespace Quillon::Extensions::PiggyBank
