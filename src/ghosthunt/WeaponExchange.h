// Charges for gems, in the shop.
#pragma once
#include <string_view>

#include "engine/Event.h"
#include "engine/SceneObject.h"

class Label;

// One offer: always the same price, and always as many charges.
class WeaponExchange final : public Component {
public:
    static inline Event<std::string_view> OnExchanged;  // how many charges, as the player reads it

    // ---- From the scene
    int newPrize = 0;        // gems
    int exchangeAmount = 0;  // charges
    Ref<Label> priceTM, exchangeAmountTM;

    bool canBuy = false;

    void MakeExchange();
    void CheckCanBuy();

    void OnShown() override;
    void OnPhysicsStep() override { CheckCanBuy(); }  // the offers beside it take from the same gems
    void Describe(Report& report) const override;
};
