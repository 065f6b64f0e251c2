/*
 * Shows what a new level pays and books it once. StartAnimation fills in the amounts, sleeps until
 * `collected` turns true, then plays the way out and destroys the object. The buttons only pass
 * presses on to the offer, whose answer comes back through the handler set in OnShown and ends in
 * Collect. Open runs beside this and only times the look, so the prize can be taken before the
 * last part has popped up.
 */
#include "mechanics/progress/LevelUpBase.h"

#include "engine/Report.h"
#include "engine/interface/UiTweens.h"
#include "mechanics/money/WalletBase.h"
#include "mechanics/progress/ProgressBase.h"
#include "mechanics/progress/SaveBase.h"
#include "mechanics/screen/HudBase.h"
#include "services/EventManager.h"
#include "services/MervikVibration.h"
#include "services/SoundManager.h"

void LevelUpBase::OnShown() {
    Hospital().Hud().CanvasesActivity(false);
    Run(Open());
    if (!offer) return;
    offer->settings = {.placement = "double_mfzs",
                       .priceEntry = "levelUpDouble",
                       .category = "LevelUpPanel",
                       .gemSource = "DoubleWithGem",
                       .shopReason = "levelUpPanel"};
    // Cleared first, so that a second showing doesn't leave two handlers behind.
    offer->claimed.Clear();
    offer->claimed.Add(*this, [this](PaidWith how) {
        // Anything but Nothing counts as paid and doubles the prize.
        how == PaidWith::Nothing ? Collect(1) : LevelUpBoughtSuccessfully(true);
    });
}

void LevelUpBase::OnHidden() { Hospital().Hud().CanvasesActivity(true); }

Routine LevelUpBase::StartAnimation() {
    const ProgressBase& progress = Hospital().Progress();
    int level = progress.currentLevel;
    ShowPrize(progress.MoneyPrize(level), progress.TokenPrize(level));
    // Reports what the offer would bring, not the plain prize: 200 for a prize of 100.
    EventManager::RVAppearEvent("LevelUpDouble", 2 * prize, "zone_" + std::to_string(level));
    SoundManager::Play(SoundEffects::LevelUpScreenPop);

    co_await Until([this] { return collected; });
    LetPrizeFly();
    // The light goes out with it: the counters below await the prize.
    if (backdrop) FadeTo(backdrop->Need<UiRect>(), 0, 0.5);
    if (Parent) co_await ScaleTo(*Parent, 0, 0.5).With(Ease::InBack);
    // Ends the pause that payingContinue reads from this flag. It comes after the screen has
    // shrunk, so that pads don't go on beneath it.
    Hospital().Progress().LevelUpFinished();
    Object().Destroy();
}

// One thing after the other, so that each gets its look.
Routine LevelUpBase::Open() {
    // Hidden before the first wait, else they would stand there until their turn. The text follows
    // the frame after 0.15 seconds, the other two after 0.3; the pop-ins themselves aren't
    // awaited.
    for (const Ref<SceneObject>& part : {LevelUpText, NewDeparmentImage, Title})
        if (part) part->Hide();
    if (Parent) PopIn(*Parent, 0.3);
    co_await Seconds(0.15);
    if (LevelUpText) PopIn(*LevelUpText, 0.3);
    co_await Seconds(0.15);
    if (NewDeparmentImage) PopIn(*NewDeparmentImage, 0.3);
    if (Title) PopIn(*Title, 0.25);
    co_await ShowNews();
}

void LevelUpBase::LetPrizeFly() {
    constexpr float kNotes = 20;
    Hospital().Hud().MoneyCollectUIEffect(kNotes);
}

void LevelUpBase::ShowPrize(int money, int tokens) {
    // Kept in the fields because Collect multiplies them later; the labels are optional and only
    // show them.
    prize = money, tokenPrize = tokens;
    if (prizeTM) prizeTM->SetText(std::to_string(prize));
    if (tokenPrizeTM) tokenPrizeTM->SetText(std::to_string(tokenPrize));
    SetRewardButton();
    if (offer) offer->Open();
}

void LevelUpBase::SetRewardButton() {
    if (GemButton) GemButton->SetActive(HasGemOption());
    if (!noThanks) return;
    noThanks->Hide();
    // The prize may have been taken during the delay, so `collected` is asked again before the
    // button appears.
    CallLater(PlainPrizeAfter(), [this] {
        if (noThanks && !collected) PopIn(*noThanks);
    });
}

int LevelUpBase::GetGemValue() const { return offer ? offer->GetGemValue() : 0; }

// ---- Ways to take it

void LevelUpBase::CollectPrices() {
    if (offer) offer->PressFree();
}

void LevelUpBase::BuyMoneyBagSingleButton(bool isRewarded) {
    if (isRewarded && offer) offer->PressVideo();
}

void LevelUpBase::BuyMoneyBagDoubleButton(bool isRewarded) {
    if (offer) offer->PressDouble(isRewarded);
}

void LevelUpBase::LevelUpBoughtSuccessfully(bool isSuccess) {
    // A failed purchase leaves the prize open, and the player can still choose another way.
    if (isSuccess) Collect(2);
}

void LevelUpBase::Collect(int times) {
    // A video, a purchase and the plain button may all answer; the first one wins and the others
    // change nothing.
    if (collected) return;
    collected = true;
    bool isDouble = times > 1;
    // With a prize of 100 and 3 tokens, `times` 2 pays 200 and 6.
    int money = prize * times, tokens = tokenPrize * times;
    WalletBase& wallet = Hospital().Wallet();
    wallet.UpdateCurrency(money);
    wallet.UpdateToken(tokens);
    // EnterNextLevel put the plain prize aside in the save; now that the wallet has it, zeros take
    // its place.
    Hospital().Save().KeepPrize(0, 0);  // in the same frame: a killed game doesn't pay it twice
    Collected(times);
    MervikVibration::VibrateSuccess();

    const char* source = isDouble ? "LevelUpPrizeDouble" : "LevelUpPanelPrize";
    if (isDouble) EventManager::ShowRewardedEvent("LevelUpDouble", money, "null");
    // Both totals are read after the wallet was updated.
    EventManager::IncomeTransactionEvent("Money", money, wallet.totalCurrency, "LevelUpPanel", source);
    EventManager::IncomeTransactionEvent("Token", tokens, wallet.totalToken, "LevelUpPanel", source);
}

void LevelUpBase::Describe(Report& report) const {
    report("prize", prize)("tokens", tokenPrize)("collected", collected)("offer", offer);
}
