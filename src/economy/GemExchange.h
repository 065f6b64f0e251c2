// Money for gems.
#pragma once
#include "engine/SceneObject.h"

class Label;

// One offer of the exchange. It pays a multiple of what counts as a good sum at the hospital's level, fixed
// when the panel opens.
class GemExchange : public Component {
public:
    int price = 0, multiplier = 0;  // set by the scene
    int pack = 0;                   // of those on sale, the smallest is 0
    int newPrize = 0;               // gems it costs now
    int exchangeAmount = 0;         // money it pays
    bool canBuy = false;
    int StateID = 0;
    Ref<Label> priceTM, exhangeAmountTM;

    void MakeExchange();
    void CheckExchangeAmount();
    void CheckCanBuy();
    void OnPhysicsStep() override { CheckCanBuy(); }  // the offers beside it take from the same gems

    void OnShown() override;
    void OnStarted() override;
    void Describe(Report& report) const override;
};
