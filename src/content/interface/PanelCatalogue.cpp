#include "content/interface/PanelCatalogue.h"

#include <algorithm>

#include "core/ProgressManager.h"
#include "economy/LevelUpPanel.h"
#include "economy/UIManager.h"
#include "emergency/EmergencyPanel.h"
#include "engine/World.h"
#include "engine/interface/Interface.h"
#include "extensions/CurrencyConverter/CurrencyConverterController.h"
#include "extensions/Offers/InAppPurchaseTimeControl.h"
#include "extensions/Offers/NoAdsPopup.h"
#include "extensions/PiggyBank/PiggyBankController.h"
#include "extensions/Shop/InAppPurchaseInfo.h"
#include "features/AbilitiesManager.h"
#include "features/CharacterManager.h"
#include "features/DailyQuests.h"
#include "features/DepartmentPanelControl.h"
#include "features/HealingJourneyManager.h"
#include "ghosthunt/LotteryManager.h"
#include "ghosthunt/WeaponBoxManager.h"
#include "mechanics/guests/VipManagerBase.h"
#include "mechanics/money/MoneyBagManagerBase.h"
#include "mechanics/money/TipManagerBase.h"
#include "mechanics/progress/ProgressBase.h"
#include "mechanics/progress/QuestsBase.h"
#include "mechanics/rooms/RoomBase.h"
#include "porting/MyExitGameManager.h"

using Quillon::Extensions::InterstitialsAndBanners::NoAdsPopup;
using Quillon::Extensions::PiggyBank::PiggyBankController;

namespace {

// Opens it, or says that the running hospital has none.
struct Entry {
    std::string_view name;
    bool (*open)();
};

template <class Owner, void (Owner::*open)()>
bool Open() {
    auto* owner = World::Get().FindFirst<Owner>(true);
    if (owner) (owner->*open)();
    return owner != nullptr;
}

template <int productNumber>
bool OpenOffer() {
    auto* offers = InAppPurchaseTimeControl::Instance();
    if (!offers) return false;
    offers->PopoupOpenByButton(offers->productDisplayOrder[productNumber].productName);
    return true;
}

// As it comes in play: with the last star that was missing.
bool OpenLevelUp() {
    ProgressBase& progress = Hospital().Progress();
    progress.AddStar(progress.targetStar - progress.currentStar);
    return true;
}

bool OpenEndOfHospital() {
    auto* hud = UIManager::Instance();
    if (!hud) return false;
    LevelUpPanel& panel = hud->SpawnEndLevelUpPanel();
    panel.Run(panel.StartAnimation());
    return true;
}

// As if the upgrade of the first room had just been paid.
bool OpenRoomChoice() {
    constexpr int kHighest = 2;
    auto* room = World::Get().FindFirst<RoomBase>();
    if (room) room->UpgradeRoom(std::min(room->roomLevel + 1, kHighest), "PanelCatalogue");
    return room != nullptr;
}

bool OpenJourney() {
    auto* season = HealingJourneyManager::Instance();
    if (!season) return false;
    if (!HealingJourneyManager::HasBegun()) season->FirstStartingHealingJourney();
    season->OpenPanel();
    return true;
}

bool OpenHauntedHospital() {
    auto* event = LotteryManager::Instance();
    if (event) event->Run(event->OpenHauntedHospitalPopUp());
    return event != nullptr;
}

bool OpenPurchase() {
    auto* news = InAppPurchaseInfo::Instance();
    if (news) news->ShowGemBuyInfo(80, 3);
    return news != nullptr;
}

constexpr Entry kPanels[] = {
    {"compass", Open<ProgressManager, &ProgressManager::FirstOpenCompass>},
    {"level-up", OpenLevelUp},
    {"end-of-hospital", OpenEndOfHospital},
    {"room-choice", OpenRoomChoice},
    {"exit", [] { return Kx::MyExitGameManager::Instance()->ShowExit(), true; }},
    {"shop", [] { return Hospital().Hud().ShopPanelActive(true), true; }},
    {"gem-exchange", [] { return Hospital().Hud().GemExchangePanelActive(true), true; }},
    {"needed-level", [] { return Hospital().Hud().SpawnNeededLevel({0, 0, 0}, "3"), true; }},
    {"quests", Open<QuestsBase, &QuestsBase::OpenDailyPanel>},
    {"quests-lesson", Open<DailyQuests, &DailyQuests::CheckForTutorial>},
    {"settings", [] { return Interface::PressButton("Settings"); }},
    {"journey", OpenJourney},
    {"characters", Open<CharacterManager, &CharacterManager::OpenCharacterPanel>},
    {"abilities", Open<AbilitiesManager, &AbilitiesManager::OpenPanel>},
    {"departments", Open<DepartmentPanelControl, &DepartmentPanelControl::OpenPanelButton>},
    {"rich-visitor", Open<VipManagerBase, &VipManagerBase::OpenVIPPanel>},
    {"money-bag", Open<MoneyBagManagerBase, &MoneyBagManagerBase::OpenPanel>},
    {"tip-collector", Open<TipManagerBase, &TipManagerBase::OpenOffer>},
    {"emergency-failed", Open<EmergencyPanel, &EmergencyPanel::OpenFailPanel>},
    {"lottery", Open<LotteryScreens, &LotteryScreens::OpenPanel>},
    {"haunted-hospital", OpenHauntedHospital},
    {"hunting-set", Open<LotteryScreens, &LotteryScreens::HuntingPopUpButton>},
    {"charges", Open<WeaponBoxManager, &WeaponBoxManager::OpenPanel>},
    {"piggy-bank", [] { return PiggyBankController::PopupOpen("PanelCatalogue", true), true; }},
    {"old-money", [] { return CurrencyConverterController::OpenPanel(false), true; }},
    {"starter-pack", OpenOffer<0>},
    {"special-pack", OpenOffer<1>},
    {"essential-pack", OpenOffer<3>},
    {"no-ads", Open<NoAdsPopup, &NoAdsPopup::ShowPanel>},
    {"purchase", OpenPurchase},
};

}  // namespace

bool OpenPanel(std::string_view name) {
    const Entry* entry = std::ranges::find(kPanels, name, &Entry::name);
    return Hospital().IsOpen() && entry != std::end(kPanels) && entry->open();
}

std::vector<std::string_view> PanelNames() {
    std::vector<std::string_view> names;
    for (const Entry& entry : kPanels) names.push_back(entry.name);
    return names;
}
