/*
 * Lets the player finish a pad for gems or a video. SetPanel binds the pad and reads the price,
 * and OnPhysicsStep keeps the price's colour in step with the wallet. A video goes through
 * WatchVideo, whose callback calls Buy; BuyRewGemDoubleButton takes the gems from the wallet first
 * and then calls Buy. Buy finishes the pad, hides the offer and reports the deal.
 */
#include "mechanics/GemOffer.h"

#include "core/EventManager.h"
#include "core/database/DatabaseController.h"
#include "engine/Report.h"
#include "engine/interface/Label.h"
#include "mechanics/HudBase.h"
#include "mechanics/PayStation.h"
#include "mechanics/RunningHospital.h"
#include "mechanics/WalletBase.h"
#include "porting/AD.h"
#include "porting/GameCtrl.h"

using Quillon::Extensions::Database::DatabaseController;

namespace {
const Color kAffordable = Color::Hex(0xFFFFFF), kTooDear = Color::Hex(0xFF6B5E);
}

void GemOffer::SetPanel(PayStation& newTarget) {
    target = newTarget;
    bool isTurned = newTarget.IsInEmergencyArea();
    // The shift is added to the present position, so a position that is set after this call would
    // undo it.
    if (isTurned) Object().SetPosition(Object().Position() + Vector3(1, 0, 0));
    neededGem = DatabaseController::GetInt("GemPoints", "buyWithGem", "value");
    // A price read as 0 becomes 3, so the gem offer always has a price to show.
    if (neededGem == 0) neededGem = 3;
    if (view.caption) view.caption->SetText(newTarget.OfferCaption());
    if (view.gemPrice) view.gemPrice->SetText(std::to_string(neededGem));
    if (view.gemButton) view.gemButton->SetActive(HasGemLayout());
}

void GemOffer::OnPhysicsStep() {
    // Compared anew in each step, since the wallet can change while the offer is open. With a
    // price of 3, a wallet of 3 still counts as enough and 2 doesn't.
    if (view.gemPrice)
        view.gemPrice->style.color = Hospital().Wallet().totalGem < neededGem ? kTooDear : kAffordable;
}

void GemOffer::BuyRewGemSingleButton(bool isRewarded) {
    if (isRewarded) return WatchVideo();
    Buy(target, false);
    Kx::AD::OpenPlaque("level_win");
}

void GemOffer::BuyRewGemDoubleButton(bool isRewarded) {
    if (isRewarded) return WatchVideo();
    // Must come before the gems are taken: Buy returns silently for an owned pad, and the player
    // would have paid for nothing.
    if (!target || target->owned) return;
    WalletBase& wallet = Hospital().Wallet();
    if (wallet.totalGem < neededGem) {
        EventManager::PopupOpenedEvent("iapPanel", "requiredClick", "needGemButton",
                                       "completeOwnershipPanel");
        Hospital().Hud().ShopPanelActive(true);
        return;
    }
    wallet.UpdateGem(-neededGem);
    Buy(target, true);
    Kx::AD::OpenPlaque("level_win");
}

void GemOffer::WatchVideo() {
    // A second tap during a video starts no other one. The callback clears the flag whether or not
    // the video was watched to the end.
    if (isVideoRunning || !target) return;
    isVideoRunning = true;
    Ref<GemOffer> self(this);
    Kx::GameCtrl::OpenVideo("home_mfzs", [self, what = target](bool isWatched) {
        if (!self) return;
        self->isVideoRunning = false;
        if (isWatched) self->Buy(what, false);
    });
}

// A target that was bought meanwhile stays as it is.
void GemOffer::Buy(Ref<PayStation> what, bool withGem) {
    if (!what || what->owned) return;
    // Category and source are read before FinishFree, so the report describes the pad as it was
    // offered.
    const char* category = what->Settings().category;
    std::string source = what->GemSource();
    // With a price of 3, a gem purchase passes 3; one without gems passes -1.
    what->FinishFree(withGem ? neededGem : -1);
    Object().Hide();
    if (withGem)
        EventManager::MoneyTransactionEvent("Gem", neededGem, Hospital().Wallet().totalGem, category, source);
    else
        EventManager::ShowRewardedEvent("CompleteOwnershipWithRew", 1, "null");
}

void GemOffer::Describe(Report& report) const { report("neededGem", neededGem)("target", target); }
