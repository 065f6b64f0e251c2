#include "extensions/Shop/InAppPurchaseController.h"

#include "engine/Report.h"
#include "engine/Store.h"
#include "extensions/Offers/InAppPurchaseTimeControl.h"
#include "features/CharacterManager.h"
#include "mechanics/screen/HudBase.h"
#include "porting/GameCtrl.h"

namespace Quillon::Extensions {

void InAppPurchaseController::BeginPurchase_DN(GiftId giftid, std::function<void(bool)> action) {
    Kx::GameCtrl::OpenVideo(PlacementOf(giftid), [giftid, action](bool isWatched) {
        if (!isWatched) return;
        if (Kx::GameCtrl::WatchVideoSucc(giftid)) HandOut(giftid);
        if (action) action(true);
    });
}

void InAppPurchaseController::HandOut(GiftId giftId) {
    if (!Instance()) return;
    OnPurchasesRestored_DN(giftId);
    Kx::GameCtrl::ResetVideoCnt(giftId);
}

bool InAppPurchaseController::IsOpen() {
    return !CharacterManager::IsOnTrial() &&
           (CharacterManager::IsTrialTaken() || Hospital().Index() != kMedicalHospital);
}

void InAppPurchaseController::CheckStarterBtn_Main() {
    Hospital().Hud().LetIntoShop(IsOpen());
    auto* offers = InAppPurchaseTimeControl::Instance();
    if (!offers) return;
    offers->ShowEntries();
    // Wings were lent to the player: here they can be kept.
    constexpr const char* kIsOffered = "OfferFirstShowstarterpacknew";
    if (!IsOpen() || !CharacterManager::IsTrialTaken() || Store().GetInt(kIsOffered) != 0) return;
    Store().SetInt(kIsOffered, 1);
    offers->SetNextOffer(1, "starterpacknew", false);
}

void InAppPurchaseController::SetSpecialPackHide() {
    if (auto* offers = InAppPurchaseTimeControl::Instance()) offers->RemoveProductBecauseBuyed("specialpack");
}

void InAppPurchaseController::OnCreated() {
    BecomeInstance();
    OnPurchasesRestored_DN.Add(this, CheckEssentialPackIsPurchased_DN);
}

void InAppPurchaseController::OnStarted() {
    if (auto* characters = CharacterManager::Instance())
        characters->OnChanged.Add(this, CheckStarterBtn_Main);
    // When the wallet has been read.
    CallLater(0, [] {
        CheckStarterBtn_Main();
        for (int gift = 0; gift < Kx::VideoGifts::ALL; gift++)
            if (PlacementOf(GiftId(gift))[0] && Kx::GameCtrl::IsWatchedOut(GiftId(gift)))
                HandOut(GiftId(gift));
    });
}

void InAppPurchaseController::Describe(Report& report) const {
    report("starterPack", CanBeHad("starterpacknew"))("specialPack", CanBeHad("specialpack"));
}

}  // namespace Quillon::Extensions
