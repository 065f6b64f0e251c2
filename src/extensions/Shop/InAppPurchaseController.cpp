#include "extensions/Shop/InAppPurchaseController.h"

#include <algorithm>

#include "engine/Clock.h"
#include "engine/Log.h"
#include "engine/Report.h"
#include "engine/Store.h"
#include "engine/Text.h"
#include "extensions/Offers/InAppPurchaseTimeControl.h"
#include "extensions/Shop/InAppPurchaseInfo.h"
#include "extensions/Shop/InAppPurchasesConfig.h"
#include "features/CharacterButtons.h"
#include "features/CharacterManager.h"
#include "ghosthunt/GhostManager.h"
#include "ghosthunt/LotteryManager.h"
#include "mechanics/HudBase.h"
#include "mechanics/WalletBase.h"
#include "porting/GameCtrl.h"
#include "porting/MyGameTj.h"
#include "services/EventManager.h"
#include "services/database/DatabaseController.h"

using Quillon::Extensions::Database::DatabaseController;

namespace Quillon::Extensions {

namespace {

constexpr const char *kStarterPack = "StarterPackBuyed", *kNoAds = "iap_removeAdsPurchased",
                     *kSpecialPackDay = "buyspecialPack",  // of the month, and beside it the whole date
                         *kSpecialPackDate = "buyspecialPackDate";

struct Product {
    const char* placement = "";  // of its videos; none: it can't be had
    const char* id = "";         // in the table of products
};
// By gift.
constexpr Product kProducts[] = {
    {},
    {},
    {"gift_mfzs", "starterpacknew"},
    {"sign_mfzs", "specialpack"},
    {"shop_mfzs", "gem_01"},
    {"shop_mfzs", "gem_02"},
    {"shop_mfzs", "gem_03"},
    {"shop_mfzs", "gem_04"},
    {"shop_mfzs", "gem_05"},
    {"shop_mfzs", "gem_06"},
    {"rotary_mfzs", "huntingset"},
    {},
    {},
};
static_assert(std::size(kProducts) == Kx::VideoGifts::ALL + 1);

std::string Today() { return DateText(Kx::GameCtrl::GetTimeToday()); }

// Another group of products for those who have come far since they met this one.
int GroupOf(std::string_view id) {
    static constexpr int kByLevelsGained[] = {0, 3, 1, 2};
    int group = InAppPurchasesConfig::Get().activeGroupIndex;
    if (group != InAppPurchasesConfig::kByLevel) return group;
    int gained = InAppPurchaseTimeControl::GlobalLevel() - InAppPurchaseTimeControl::GetUnlockedLevel(id);
    return kByLevelsGained[std::clamp(gained, 0, 3)];
}

const InAppProductConfig* Find(std::string_view id) {
    return InAppPurchasesConfig::Get().GetInAppPurchaseConfig(id, GroupOf(id));
}

// ---- What products bring besides gems, tokens and charges

void EndOffer(std::string_view productName) {
    if (auto* offers = InAppPurchaseTimeControl::Instance()) offers->RemoveProductBecauseBuyed(productName);
}

void StarterPackProduct() {
    Store().SetInt(kStarterPack, 1);
    EndOffer("starterpacknew");
    if (auto* characters = CharacterManager::Instance()) characters->UnlockIAPCharactersAndBooster();
    if (auto* info = InAppPurchaseInfo::Instance()) info->ShowStarterPackInfo(false);
    EventManager::IncomeTransactionEvent(
        "Token", InAppPurchaseController::ContentsOf(Kx::VideoGifts::starterpack).tokens,
        Hospital().Wallet().totalToken, "IAP", "StarterPackNew");
    EventManager::PopupAction("starterPack", "purchase");
}

void SpecialPackProduct() {
    Store().SetInt(kSpecialPackDay, Kx::GameCtrl::GetTimeNow().day);
    Store().SetText(kSpecialPackDate, Today());
    EndOffer("specialpack");
    if (auto* info = InAppPurchaseInfo::Instance()) info->ShowSpecialInfo();
}

void HuntingSetProduct() {
    Hospital().Hud().ShopPanelActive(false);
    if (auto* event = LotteryManager::Instance()) event->ClosePanelHuntingSetPopUp();
    if (auto* characters = CharacterManager::Instance())
        characters->UnlockLotteryCharacter(PlayableCharacters::kHunter);
}

}  // namespace

// ---- Paying with videos

const char* InAppPurchaseController::PlacementOf(GiftId giftId) { return kProducts[giftId].placement; }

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

void InAppPurchaseController::CheckEssentialPackIsPurchased_DN(GiftId giftId) {
    const Contents product = ContentsOf(giftId);
    WalletBase& wallet = Hospital().Wallet();
    wallet.UpdateGem(product.gems);
    wallet.UpdateToken(product.tokens);
    wallet.UpdateEventAmmo(product.charges);
    EventManager::IncomeTransactionEvent("Gem", product.gems, wallet.totalGem, "IAP",
                                         "GemProduct" + std::to_string(product.gems));
    switch (giftId) {
        case Kx::VideoGifts::starterpack:
            return StarterPackProduct();
        case Kx::VideoGifts::SpecialPack:
            return SpecialPackProduct();
        case Kx::VideoGifts::HuntingSet:
            return HuntingSetProduct();
        default:
            if (auto* info = InAppPurchaseInfo::Instance()) info->ShowGemBuyInfo(product.gems);
            Kx::MyGameTj::self_Money(std::to_string(giftId - Kx::VideoGifts::Gem_01 + 1));
    }
}

InAppPurchaseController::Contents InAppPurchaseController::ContentsOf(GiftId giftId) {
    auto read = [id = kProducts[giftId].id](const char* what) {
        return DatabaseController::GetInt("IAPProducts", id, what);
    };
    return {read("gems"), read("tokens"), read("charges")};
}

bool InAppPurchaseController::CanBeHad(std::string_view productName) {
    if (productName == "starterpacknew") return Store().GetInt(kStarterPack) != 1;
    if (productName == "specialpack")
        return Kx::GameCtrl::DisplayCountdown().count() > 0 && Store().GetText(kSpecialPackDate) != Today();
    if (productName == "huntingset") {
        const auto* ghosts = GhostManager::Instance();
        return ghosts && ghosts->ghostFeatureActive &&
               CharacterButtons::LoadState(PlayableCharacters::At(PlayableCharacters::kHunter)) !=
                   CharacterSO::OwnType::Owned;
    }
    return productName != "noads" || !IsRemoveAdsPurchased();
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

// ---- The catalogue

bool InAppPurchaseController::IsAvailableForPurchase(std::string_view id) { return Find(id); }

std::string InAppPurchaseController::GetItemNameString(std::string_view id) {
    const InAppProductConfig* product = Find(id);
    return product ? product->uiName : std::string();
}

std::string InAppPurchaseController::GetItemPriceStringBeforeDiscount(std::string_view id, float percent) {
    if (percent > 0 && percent < 100) return {};
    Log::Error(
        "[InAppPurchaseController] Tried to calculate before discount price higher or equal to 100 or "
        "lower or equal to 0.");
    return GetItemPriceString(id);
}

std::string InAppPurchaseController::GetOfflinePriceString(std::string_view id, int groupIndex) {
    const InAppProductConfig* product = InAppPurchasesConfig::Get().GetInAppPurchaseConfig(id, groupIndex);
    return product ? NumberText(product->priceInUSD, "0.##") + " USD" : std::string();
}

void InAppPurchaseController::RegisterImpression(std::string_view id) {
    const InAppProductConfig* product = Find(id);
    if (product && Instance()) Instance()->_analyticsService.LogEvent("inAppLocation", *product);
}

// ---- Paying with money

void InAppPurchaseController::BeginPurchase(std::string_view id) {
    InAppPurchaseController* shop = Instance();
    if (!shop) return;
    double now = Clock::Get().GameSeconds();
    if (shop->_lastPurchaseTime &&
        now < *shop->_lastPurchaseTime + InAppPurchasesConfig::Get().minimumDelayBetweenPurchases)
        return Log::Warning("Please wait. Another purchase in progress");
    const InAppProductConfig* product = Find(id);
    if (!product) return;
    shop->_analyticsService.LogEvent("inAppImpression", *product);
    shop->_currentPurchaseItem = product->id;
    shop->_lastPurchaseTime = now;
}

void InAppPurchaseController::HandleRestorePurchases(bool success) {
    if (!success) return Log::Warning("Restore purchases: Failure");
    OnPurchasesRestored();
    Log::Info("Restore purchases: Success");
}

void InAppPurchaseController::CheckPurchasedNoAds(const InAppProductConfig& item) {
    if (item.cancelAds) Store().SetInt(kNoAds, 1);
}

bool InAppPurchaseController::IsRemoveAdsPurchased() { return Store().GetInt(kNoAds) == 1; }

// ----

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
            if (kProducts[gift].placement[0] && Kx::GameCtrl::IsWatchedOut(GiftId(gift)))
                HandOut(GiftId(gift));
    });
}

void InAppPurchaseController::Describe(Report& report) const {
    report("starterPack", CanBeHad("starterpacknew"))("specialPack", CanBeHad("specialpack"));
}

}  // namespace Quillon::Extensions
