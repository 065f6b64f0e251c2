// Until the panel with the cards is there: nobody calls these before there are pads for upgrades.
#include <cstdlib>

#include "economy/RoomUpgradePanel.h"
#include "economy/UIManager.h"

[[gnu::weak]] RoomUpgradePanel& UIManager::SpawnRoomUpgradePanel() { std::abort(); }
[[gnu::weak]] void RoomUpgradePanel::SetButtons(Room& room) {}
