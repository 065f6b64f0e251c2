// The price of the piggy bank in money.
#pragma once
#include "engine/interface/Label.h"
#include "extensions/PiggyBank/PiggyBankController.h"

namespace Quillon::Extensions::PiggyBank {

class PiggyBankPriceLabel final : public Component {
public:
    Ref<Label> _priceLabel;
    bool _showCurrentPrice = true;       // its last chance is cheaper
    bool _showPreDiscountPrice = false;  // else

    void OnCreated() override {
        PiggyBankController::OnUpdated.Add(this, [this] { Redraw(); });
    }
    void OnShown() override { Redraw(); }

private:
    void Redraw() const;
};

}  // namespace Quillon::Extensions::PiggyBank
