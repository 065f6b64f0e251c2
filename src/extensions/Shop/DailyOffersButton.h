// A gift of the day on its card.
#pragma once
#include "engine/interface/Button.h"
#include "engine/interface/Label.h"

class DailyOffersButton final : public Component {
public:
    enum class OfferType { Money, Gem };

    // ---- From the scene
    int index = 0;  // the first pays half the money
    OfferType type = OfferType::Money;
    int prizeAmount = 0;                          // money grows with the hospital
    int purchaseLimit = 1, purchaseMaxLimit = 1;  // how often it can still be had today, and in all
    Ref<Label> prizeAmountText, purchaseLimitText;
    Ref<Button> button;
    Ref<SceneObject> doneCover, notification;
    Ref<SceneObject> moneyDestination, gemDestination;  // counters of the shop

    void GetButton();
    void SetButton();
    void Refill();

    void OnCreated() override;
    void OnShown() override;
    void Describe(Report& report) const override;

private:
    std::string LimitKey() const { return "DailyOfferLimit" + std::to_string(index); }
    void GiveReward();
};
