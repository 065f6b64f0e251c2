/*
 * Shows the prize for a new level and pays it once, plain or doubled. OnShown prepares the offer
 * and ties its answer to Collect; ShowPrize then stores the amounts, fills the labels and opens
 * the offer, so the settings should be in place before it. The button methods only hand the press
 * on to the offer. Collect credits the wallet, clears the stored prize and lets the derived class
 * add its extras.
 */
#include "mechanics/LevelUpBase.h"

#include "engine/Report.h"
#include "engine/Store.h"
#include "mechanics/HudBase.h"
#include "mechanics/WalletBase.h"
#include "services/EventManager.h"
#include "services/MervikVibration.h"

void LevelUpBase::OnShown() {
    Hospital().Hud().CanvasesActivity(false);
    if (!offer) return;
    offer->settings = {.placement = "double_mfzs",
                       .priceEntry = "levelUpDouble",
                       .category = "LevelUpPanel",
                       .gemSource = "DoubleWithGem",
                       .shopReason = "levelUpPanel"};
    // Drops the handler of an earlier showing; otherwise each showing would add one more call of
    // Collect to a claim.
    offer->claimed.Clear();
    // Anything but PaidWith::Nothing, be it a video or gems, counts as paid and doubles the prize.
    offer->claimed.Add(*this, [this](PaidWith how) { Collect(how == PaidWith::Nothing ? 1 : 2); });
}

void LevelUpBase::OnHidden() { Hospital().Hud().CanvasesActivity(true); }

void LevelUpBase::ShowPrize(int money, int tokens) {
    prize = money, tokenPrize = tokens;
    KeepPrize(prize, tokenPrize);
    if (prizeTM) prizeTM->SetText(std::to_string(prize));
    if (tokenPrizeTM) tokenPrizeTM->SetText(std::to_string(tokenPrize));
    SetRewardButton();
    if (offer) offer->Open();
}

void LevelUpBase::SetRewardButton() {
    if (GemButton) GemButton->SetActive(HasGemOption());
    if (!noThanks) return;
    noThanks->Hide();
    CallLater(Rule().noThanksAfter, [this] {
        // The prize may have been taken during the delay, and then the plain choice must not pop
        // up any more.
        if (noThanks && !collected) PopIn(*noThanks);
    });
}

int LevelUpBase::GetGemValue() const { return offer ? offer->GemPrice() : 0; }

// ---- Ways to take it

void LevelUpBase::CollectPrices() {
    if (offer) offer->PressFree();
}

void LevelUpBase::BuyMoneyBagSingleButton(bool isRewarded) {
    // False does nothing here; gems are spent through BuyMoneyBagDoubleButton.
    if (isRewarded && offer) offer->PressVideo();
}

void LevelUpBase::BuyMoneyBagDoubleButton(bool isRewarded) {
    if (offer) offer->PressDouble(isRewarded);
}

void LevelUpBase::Collect(int times) {
    // Keeps a second claim, such as a late answer after a quick tap, from reaching the wallet.
    if (collected) return;
    collected = true;
    bool isDouble = times > 1;
    // A prize of 200 money and 5 tokens pays 400 and 10 when times is 2.
    int money = prize * times, tokens = tokenPrize * times;
    WalletBase& wallet = Hospital().Wallet();
    wallet.UpdateCurrency(money);
    wallet.UpdateToken(tokens);
    // Only the stored copies go to 0; prize and tokenPrize keep their values, so Describe still
    // reports them.
    KeepPrize(0, 0);
    Collected(times);
    MervikVibration::VibrateSuccess();

    const char* source = isDouble ? "LevelUpPrizeDouble" : "LevelUpPanelPrize";
    if (isDouble) EventManager::ShowRewardedEvent("LevelUpDouble", money, "null");
    // The totals are read after the wallet was credited, so the events carry the balance that
    // includes this prize.
    EventManager::IncomeTransactionEvent("Money", money, wallet.totalCurrency, "LevelUpPanel", source);
    EventManager::IncomeTransactionEvent("Token", tokens, wallet.totalToken, "LevelUpPanel", source);
}

// Stored in the same frame as the level and, once it is paid, the wallet: a killed game neither loses a prize
// nor pays it twice.
void LevelUpBase::KeepPrize(int money, int tokens) const {
    Store().SetInt(Rule().savedPrize, money);
    Store().SetInt(Rule().savedTokens, tokens);
}

void LevelUpBase::Describe(Report& report) const {
    report("prize", prize)("tokens", tokenPrize)("collected", collected)("offer", offer);
}
