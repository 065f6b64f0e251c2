#include "content/interface/PanelCatalogue.h"

#include <algorithm>

#include "core/ProgressManager.h"
#include "economy/LevelUpPanel.h"
#include "economy/MoneyBagManager.h"
#include "economy/UIManager.h"
#include "engine/World.h"
#include "engine/interface/Interface.h"
#include "features/AbilitiesManager.h"
#include "features/CharacterManager.h"
#include "features/DailyQuests.h"
#include "features/DepartmentPanelControl.h"
#include "features/HealingJourneyManager.h"
#include "ghosthunt/LotteryManager.h"
#include "mechanics/ProgressBase.h"
#include "porting/MyExitGameManager.h"
#include "rooms/Room.h"
#include "staff/TipHelperManager.h"

namespace {

struct Entry {
    std::string_view name;
    void (*open)(UIManager& hud);
};

// As it comes in play: with the last star that was missing.
void OpenLevelUp(UIManager&) {
    ProgressBase& progress = Hospital().Progress();
    progress.AddStar(progress.targetStar - progress.currentStar);
}

void OpenEndOfHospital(UIManager& hud) {
    LevelUpPanel& panel = hud.SpawnEndLevelUpPanel();
    panel.Run(panel.StartAnimation());
}

// As if the upgrade of the first room had just been paid.
void OpenRoomChoice(UIManager&) {
    constexpr int kHighest = 2;
    Room* room = World::Get().FindFirst<Room>();
    if (room) room->UpgradeRoom(std::min(room->roomLevel + 1, kHighest), "PanelCatalogue");
}

constexpr Entry kPanels[] = {
    {"compass", [](UIManager&) { ProgressManager::Instance()->FirstOpenCompass(); }},
    {"level-up", OpenLevelUp},
    {"end-of-hospital", OpenEndOfHospital},
    {"room-choice", OpenRoomChoice},
    {"exit", [](UIManager&) { Kx::MyExitGameManager::Instance()->ShowExit(); }},
    {"shop", [](UIManager& hud) { hud.ShopPanelActive(true); }},
    {"gem-exchange", [](UIManager& hud) { hud.GemExchangePanelActive(true); }},
    {"quests", [](UIManager&) { DailyQuests::Instance()->CheckForTutorial(); }},
    {"daily-quests", [](UIManager&) { DailyQuests::Instance()->OpenDailyPanel(); }},
    {"abilities", [](UIManager&) { AbilitiesManager::Instance()->OpenPanel(); }},
    {"characters", [](UIManager&) { CharacterManager::Instance()->OpenCharacterPanel(); }},
    {"departments", [](UIManager&) { DepartmentPanelControl::Instance()->Open(); }},
    {"settings", [](UIManager&) { Interface::PressButton("Settings"); }},
    {"journey",
     [](UIManager&) {
         HealingJourneyManager::Instance()->FirstStartingHealingJourney();
         HealingJourneyManager::Instance()->OpenPanel();
     }},
    {"money-bag", [](UIManager&) { MoneyBagManager::Instance()->OpenPanel(); }},
    {"tip-collector", [](UIManager&) { TipHelperManager::Instance()->OpenOffer(); }},
    {"lottery", [](UIManager&) { LotteryManager::Instance()->OpenPanel(); }},
    {"haunted-hospital",
     [](UIManager&) {
         LotteryManager& event = *LotteryManager::Instance();
         event.Run(event.OpenHauntedHospitalPopUp());
     }},
    {"hunting-set", [](UIManager&) { LotteryManager::Instance()->HuntingPopUpButton(); }},
    {"needed-level", [](UIManager& hud) { hud.SpawnNeededLevel({0, 0, 0}, "3"); }},
};

}  // namespace

bool OpenPanel(std::string_view name) {
    const Entry* entry = std::ranges::find(kPanels, name, &Entry::name);
    UIManager* hud = UIManager::Instance();
    if (entry == std::end(kPanels) || !hud) return false;
    entry->open(*hud);
    return true;
}

std::vector<std::string_view> PanelNames() {
    std::vector<std::string_view> names;
    for (const Entry& entry : kPanels) names.push_back(entry.name);
    return names;
}
