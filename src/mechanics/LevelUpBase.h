// The prize for a new level.
#pragma once
#include "engine/interface/Label.h"
#include "mechanics/OfferPanel.h"

// Hides the HUD until the player takes the prize: as it is, or doubled for a video or gems. A prize that is
// still open when the game ends, however it ends, is paid at the next start.
class LevelUpBase : public Component {
public:
    bool collected = false;
    int prize = 0, tokenPrize = 0;

    void SetRewardButton();
    void CollectPrices();  // as it is
    void BuyMoneyBagSingleButton(bool isRewarded);
    void BuyMoneyBagDoubleButton(bool isRewarded);  // false: for gems
    int GetGemValue() const;

    // ---- Its parts
    Ref<Label> prizeTM, tokenPrizeTM;
    Ref<SceneObject> noThanks;  // the plain prize, offered a moment later
    Ref<SceneObject> GemButton;
    Ref<OfferPanel> offer;

    void OnShown() override;
    void OnHidden() override;
    void Describe(Report& report) const override;

protected:
    struct Rules {
        double noThanksAfter;  // seconds
        const char* savedPrize;
        const char* savedTokens;
    };
    virtual Rules Rule() const = 0;
    virtual bool HasGemOption() const = 0;
    virtual void Collected(int times) {}  // what comes with money and tokens

    void ShowPrize(int money, int tokens);

private:
    void Collect(int times);
    void KeepPrize(int money, int tokens) const;
};
