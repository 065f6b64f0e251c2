#include "rooms/Room.h"

#include "engine/Log.h"
#include "engine/Store.h"
#include "engine/drawing/Particles.h"
#include "features/DailyQuests.h"
#include "guidance/SurgeryTutorial.h"
#include "mechanics/rooms/RoomMoneyBase.h"
#include "rooms/RoomKind.h"
#include "rooms/RoomManager.h"
#include "rooms/RoomObject.h"
#include "rooms/SurgeryPoint.h"

namespace {
void ShowAll(const std::vector<Ref<SceneObject>>& objects, bool shown) {
    for (const auto& object : objects)
        if (object) object->SetActive(shown);
}
}  // namespace

const RoomKind& Room::Kind() const { return RoomKind::Of(roomType); }
const char* Room::KindName() const { return Kind().name; }
bool Room::HasChoices() const { return !Kind().isChoice; }
Care Room::CareGiven() const { return Kind().care; }

std::string Room::ChoiceKey(int level) const {
    return std::to_string(StateID) + "Room" + std::to_string(roomIndex) + "Level" + std::to_string(level) +
           "Material";
}

const std::vector<RoomLevel>& Room::GetRoomLevels() const {
    if (roomType >= 0 && roomType < kKindCount) return roomLevels[size_t(roomType)];
    Log::Error("HATA!");
    return roomLevels[NormalRoom];
}

// ---- Set-up

void Room::OnCreated() {
    _surgeryTutorial = Object().Get<SurgeryTutorial>();
    RoomBase::OnCreated();
    if (StateID == kMedicalHospital) {
        DisableBoxes(roomLevel);
        if (roomLevel > 0) Run(CleanObjectsAnimation(true));
        if (roomLevel == 2) Run(Lvl3DisolveActive());
    }
    ShowDecoration();
}

void Room::EnterRegistry() {
    if (RoomManager* registry = RoomManager::Instance()) registry->Join(*this);
}

void Room::ShowDecoration() {
    if (roomLevel == 2) PanelOpen();
    ShowFinishings();
    if (StateID != kMedicalHospital) return;

    // The medical hospital builds its last level into the one before.
    size_t before = size_t(Store().GetCount(ChoiceKey(1), 2)) + 1;
    if (roomLevel == 2 && HasChoices() && before < GetRoomLevels().size())
        if (auto& set = GetRoomLevels()[before].roomLevel) set->Show();
    if (!Kind().isInfectious && roomLevel < int(doorList.size()) && doorList[size_t(roomLevel)])
        doorList[size_t(roomLevel)]->Show();
}

void Room::PickSet(int materialSelection) {
    if (!HasChoices()) return RoomBase::PickSet(materialSelection);
    constexpr int kFirstChoice[] = {0, 1, 4};
    roomButtonType = roomLevel == 0 ? 0 : materialSelection;
    if (!TakeSet(roomType, size_t(kFirstChoice[roomLevel] + roomButtonType)))
        Log::Warning("{}: no furniture for level {}", Object().Name(), roomLevel);
}

void Room::OpenRoomLevel() {
    RoomBase::OpenRoomLevel();
    OpenRoomWalls();
    if (StateID == kBeautyHospital && Kind().hasSlidingWall && !staticWall) startSetWall();
}

void Room::DisableBoxes(int currentLevel) {
    if (currentLevel >= 1) ShowAll(firstBoxes, false);
    if (currentLevel >= 2) ShowAll(secondBoxes, false);
}

// ---- Walls

void Room::OpenRoomWalls() {
    if (StateID < 2 || currentRoom.roomWalls.empty()) return;
    ShowAll(currentRoom.roomWalls, false);
    if (currentRoom.roomWalls[0]) currentRoom.roomWalls[0]->Show();
}

void Room::setRoomWall(int index) {
    lastIndex = index;
    ShowAll(currentRoom.roomWalls, false);
    size_t wall = index != 0 ? 1 : 0;
    if (wall < currentRoom.roomWalls.size() && currentRoom.roomWalls[wall])
        currentRoom.roomWalls[wall]->Show();
}

void Room::startSetWall() { setRoomWall(midRoom ? 0 : 1); }

void Room::HasBeenCleaned(bool byPlayer) {
    if (byPlayer) DailyQuests::AddProgressToDailyQuest(DailyQuests::QuestType::CleanRoom, 1);
    roomWheelChair = nullptr;
}
