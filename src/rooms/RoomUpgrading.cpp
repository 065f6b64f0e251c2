// How a room rises a level: builders come, the player sees three choices, and the one taken stays.
#include "economy/RoomUpgradePanel.h"
#include "economy/UIManager.h"
#include "engine/Animator.h"
#include "engine/Store.h"
#include "engine/drawing/Particles.h"
#include "floor/SideMissionManager.h"
#include "guidance/SurgeryTutorial.h"
#include "mechanics/SaveBase.h"
#include "rooms/RoomCamera.h"
#include "rooms/RoomKind.h"
#include "rooms/RoomManager.h"
#include "rooms/SurgeryPoint.h"
#include "services/EventManager.h"
#include "services/MervikVibration.h"

void Room::UpgradeRoom(int newLevel, std::string prefkey) {
    if (currentRoom.ElectricParticle) currentRoom.ElectricParticle->Hide();
    if (roomWheelChair) roomWheelChair->Hide();
    if (UpgradeOperationFalseObject) UpgradeOperationFalseObject->SetFlag("operation", false);
    selectIndex = 0;
    if (!sideMissionEnd && SideMissionManager::Instance()) SideMissionManager::Instance()->hardExit(*this);
    if (_surgeryTutorial) _surgeryTutorial->arrowDelete();
    RemovePatientAndClean();
    for (auto& point : surgeryPoints)
        if (point) point->ShutDrape();

    roomPrefkey = std::move(prefkey);
    upgradeDone = available = false;
    roomLevel = newLevel;
    if (StateID == kMedicalHospital) {
        StartUpgradeSound();
        Run(openDoor());
        Run(diplomaOpenIE());
        Run(newLevel == 2 ? Lvl3DisolveActive() : CleanObjectsAnimation(false));
    }
    if (roomCamera) roomCamera->ShowRoomForUpgrade();
    Run(OpenChoice());
    EventManager::RVAppearEvent("RewardedRoom", 1, "zone_" + std::to_string(stageID + 1));
    OnRoomUpgraded(newLevel);
}

Routine Room::OpenChoice() {
    if (UIManager* hud = UIManager::Instance()) hud->CanvasesActivity(false);
    if (StateID == kMedicalHospital) co_await Seconds(roomLevel == 1 ? 3 : 2.6);
    if (UIManager* hud = UIManager::Instance())
        hud->SpawnRoomUpgradePanel().SetButtons(*this);
    else if (!upgradeDone)
        MaterialSelection(0, true);  // nobody can choose
    if (StateID != kMedicalHospital) co_return;
    co_await Seconds(0.6);
    if (roomUpgradeConfetti) roomUpgradeConfetti->Play();
    MervikVibration::UpgradingRoom();
}

void Room::DisplayRoomVisual(int materialSelection, bool complated, bool blockCamera) {
    // In the medical hospital the builders' show still needs the old furniture for the first look.
    if ((selectIndex != 0 || StateID != kMedicalHospital) && currentRoom.roomLevel)
        currentRoom.roomLevel->Hide();
    selectIndex++;
    if (HasChoices())
        PickSet(materialSelection);
    else if (roomLevel > 0)
        TakeKind(materialSelection, complated);
    if (HasChoices() && complated) Store().SetInt(Key("RoomType"), materialSelection);
    if (currentRoom.roomLevel) currentRoom.roomLevel->Show();
    PaintByCard(materialSelection);

    if (!blockCamera && roomCamera) roomCamera->ShowRoomForUpgrade();
    if (surgeryPoint) surgeryPoint->Object().Hide();
    OpenRoomWalls();
    if (StateID == kBeautyHospital && !staticWall) setRoomWall(lastIndex);

    available = false;
    CleanRoom();
    RemoveCurrentCustomer();
    RemoveObjectsFromJobs();
    if (complated) ReportUpgrade(materialSelection);
    if (RoomManager* registry = RoomManager::Instance()) registry->currentObjectBox.clear();
}

// The first three kinds are themselves what the player chooses from.
void Room::TakeKind(int materialSelection, bool complated) {
    RoomType chosen = RoomType(materialSelection);
    // The last level doesn't offer surgery and pregnancy rooms to become normal ones again.
    if (roomLevel == 2 && chosen == NormalRoom && roomType != NormalRoom) return;
    const auto& sets = roomLevels[size_t(chosen)];
    if (roomLevel < int(sets.size())) currentRoom = sets[size_t(roomLevel)];
    if (roomLevel == 1 || complated) roomType = chosen;
    if (!complated) return;

    Store().SetInt(Key("RoomType"), chosen);
    OpenLine();
}

void Room::ReportUpgrade(int materialSelection) {
    if (Hospital().IsOpen()) Hospital().Save().SaveRoomUpgrade(roomPrefkey, true);
    Store().SetInt(Key("RoomLevel"), roomLevel);
    EventManager::UpgradeEvent("Room" + std::to_string(roomIndex), Kind().name, roomLevel,
                               "Option" + std::to_string(materialSelection + 1));
}

void Room::MaterialSelection(int materialSelection, bool blockCamera) {
    upgradeDone = sideMissionEnd = true;
    DisplayRoomVisual(materialSelection, true, blockCamera);
    if (CheckRoomAvailable()) RoomObjectCleaned(true, true);  // also where nothing can get dirty
    Store().SetInt(Key("RoomLevel+MS"), materialSelection);
    Store().SetInt(ChoiceKey(roomLevel), materialSelection);
    OnRoomUpgradeFinished();
}
