// How a room rises a level: builders come, the player sees three choices, and the one taken stays.
#include <utility>

#include "economy/ObjectBox.h"
#include "economy/UIManager.h"
#include "engine/Animator.h"
#include "engine/Store.h"
#include "engine/drawing/Particles.h"
#include "guidance/SurgeryTutorial.h"
#include "mechanics/rooms/RoomChoiceBase.h"
#include "rooms/Room.h"
#include "rooms/RoomKind.h"
#include "rooms/RoomManager.h"
#include "rooms/SurgeryPoint.h"
#include "services/EventManager.h"
#include "services/MervikVibration.h"

void Room::MakeWayForBuilders() {
    if (currentRoom.ElectricParticle) currentRoom.ElectricParticle->Hide();
    if (roomWheelChair) roomWheelChair->Hide();
    if (UpgradeOperationFalseObject) UpgradeOperationFalseObject->SetFlag("operation", false);
    if (_surgeryTutorial) _surgeryTutorial->arrowDelete();
    selectIndex = 0;
}

void Room::OfferLooks() {
    for (auto& point : surgeryPoints)
        if (point) point->ShutDrape();
    if (StateID == kMedicalHospital) {
        StartUpgradeSound();
        Run(openDoor());
        Run(diplomaOpenIE());
        Run(roomLevel == 2 ? Lvl3DisolveActive() : CleanObjectsAnimation(false));
    }
    Run(OpenChoice());
    EventManager::RVAppearEvent("RewardedRoom", 1, "zone_" + std::to_string(stageID + 1));
}

Routine Room::OpenChoice() {
    if (UIManager* hud = UIManager::Instance()) hud->CanvasesActivity(false);
    if (StateID == kMedicalHospital) co_await Seconds(roomLevel == 1 ? 3 : 2.6);
    RoomChoiceBase::OfferLooks(*this);
    if (StateID != kMedicalHospital) co_return;
    co_await Seconds(0.6);
    if (roomUpgradeConfetti) roomUpgradeConfetti->Play();
    MervikVibration::UpgradingRoom();
}

// In the medical hospital the builders' show still needs the old furniture for the first look.
bool Room::KeepsOldSet() const { return selectIndex == 0 && StateID == kMedicalHospital; }

void Room::TakeLook(int materialSelection, bool complated) {
    selectIndex++;
    if (!HasChoices()) return RoomBase::TakeLook(materialSelection, complated);
    PickSet(materialSelection);
    if (complated) Store().SetInt(Key("RoomType"), materialSelection);
}

void Room::LookChanged() {
    if (surgeryPoint) surgeryPoint->Object().Hide();
    OpenRoomWalls();
    if (StateID == kBeautyHospital && !staticWall) setRoomWall(lastIndex);
}

void Room::KeepLook(int materialSelection) {
    if (RoomManager* registry = RoomManager::Instance())
        for (Ref<ObjectBox> box : std::exchange(registry->currentObjectBox, {}))
            if (box) box->StopShow();
    if (StateID != kMedicalHospital) {  // there they came while the builders worked
        if (roomLevel == 2) PanelOpen();
        ShowFinishings();
    }
    Store().SetInt(ChoiceKey(roomLevel), materialSelection);
    EventManager::UpgradeEvent("Room" + std::to_string(roomIndex), Kind().name, roomLevel,
                               "Option" + std::to_string(materialSelection + 1));
}
