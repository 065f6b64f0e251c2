// The prize for a new level.
#pragma once
#include "engine/interface/Label.h"
#include "mechanics/screen/OfferPanel.h"

// Hides the HUD until the player takes the prize: as it is, or doubled for a video or gems. A prize that is
// still open when the hospital closes, whatever closes it, is paid all the same.
class LevelUpBase : public Component {
public:
    bool collected = false;
    int prize = 0, tokenPrize = 0;

    // Ends when the prize was taken and the screen has gone.
    Routine StartAnimation();
    void SetRewardButton();
    void CollectPrices();  // as it is
    void BuyMoneyBagSingleButton(bool isRewarded);
    void BuyMoneyBagDoubleButton(bool isRewarded);   // false: for gems
    void LevelUpBoughtSuccessfully(bool isSuccess);  // twice as much
    int GetGemValue() const;

    // ---- Its parts
    Ref<Label> prizeTM, tokenPrizeTM;
    Ref<SceneObject> noThanks;  // the plain prize, offered a moment later
    Ref<SceneObject> GemButton;
    Ref<OfferPanel> offer;
    Ref<SceneObject> backdrop, Parent;                       // all but the light behind hangs below `Parent`
    Ref<SceneObject> LevelUpText, NewDeparmentImage, Title;  // pop up one after the other

    void OnShown() override;
    void OnHidden() override;
    void Describe(Report& report) const override;

protected:
    virtual double PlainPrizeAfter() const = 0;  // seconds
    virtual bool HasGemOption() const = 0;
    virtual Routine ShowNews() { return {}; }  // once the rest has popped up
    virtual void Collected(int times) {}       // what comes with money and tokens
    virtual void LetPrizeFly();                // to the counters; the claim has paid already

    void ShowPrize(int money, int tokens);

private:
    Routine Open();
    void Collect(int times);
};
