#include "rooms/Room.h"

#include <algorithm>

#include "economy/ObjectMaterialChanger.h"
#include "engine/Animator.h"
#include "engine/Log.h"
#include "engine/Report.h"
#include "engine/Store.h"
#include "features/DailyQuests.h"
#include "features/VIPManager.h"
#include "floor/Patient.h"
#include "floor/ReceptionControl.h"
#include "guidance/SurgeryTutorial.h"
#include "mechanics/RunningHospital.h"
#include "rooms/RoomCamera.h"
#include "rooms/RoomKind.h"
#include "rooms/RoomManager.h"
#include "rooms/RoomMoney.h"
#include "rooms/RoomObject.h"
#include "rooms/SurgeryPoint.h"
#include "services/InterstitialsAndBannerController.h"
#include "services/StageDefiner.h"
#include "staff/HelperManager.h"

namespace {
// Stored values may come from anywhere.
int StoredUpToTwo(const std::string& key) { return Store().GetCount(key, 2); }

void ShowAll(const std::vector<Ref<SceneObject>>& objects, bool shown) {
    for (const auto& object : objects)
        if (object) object->SetActive(shown);
}
}  // namespace

const RoomKind& Room::Kind() const { return RoomKind::Of(roomType); }

std::string Room::Key(std::string_view name) const {
    return std::to_string(StateID).append(name).append(std::to_string(roomIndex));
}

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
    StateID = Hospital().Index();
    _surgeryTutorial = Object().Get<SurgeryTutorial>();
    roomMoney = Object().Get<RoomMoney>();
    roomCamera = Object().Get<RoomCamera>();
    roomIndex = IndexFromName(Object().Name());
    roomLevel = StoredUpToTwo(Key("RoomLevel"));
    bool isMedical = StateID == kMedicalHospital;
    if (isMedical) {
        DisableBoxes(roomLevel);
        if (roomLevel > 0) Run(CleanObjectsAnimation(true));
        if (roomLevel == 2) Run(Lvl3DisolveActive());
    }

    if (roomType == NormalRoom) roomType = RoomType(StoredUpToTwo(Key("RoomType")));
    PickSet(StoredUpToTwo(Key("RoomLevel+MS")));
    OpenLine();
    if (auto* stage = Object().GetInParents<StageDefiner>()) stageID = stage->stageID;
    OpenRoomLevel();

    EnterRegistry();
    if (Store().GetInt(Key("firstTime")) == 0) {
        CleanRoom();
        RoomObjectCleaned(true, true);
        Store().SetInt(Key("firstTime"), 1);
    }
    OnRoomSetup(roomLevel);
    ShowDecoration();
    Run(RestoreCleanliness());
}

void Room::EnterRegistry() {
    RoomManager* registry = RoomManager::Instance();
    if (!registry) return;
    registry->hospitalRoomList.push_back(*this);
    if (!roomMoney) return;
    // Tips that lie here stay when the furniture is changed.
    for (auto& point : roomMoney->moneyPoints)
        if (point) point->SetParent(&registry->Object());
}

// Surgery and pregnancy have lines of their own, which wait for the first such room.
void Room::OpenLine() const {
    ReceptionControl* desk = ReceptionControl::Instance();
    if (desk && roomType == SurgeryRoom) desk->OpenSurgeryPatient();
    if (desk && roomType == PregnatRoom) desk->OpenPregnatPatient();
}

void Room::ShowDecoration() {
    if (roomLevel == 2) PanelOpen();
    ShowFinishings();
    if (StateID != kMedicalHospital) return;

    // The medical hospital builds its last level into the one before.
    size_t before = size_t(StoredUpToTwo(ChoiceKey(1))) + 1;
    if (roomLevel == 2 && HasChoices() && before < GetRoomLevels().size())
        if (auto& set = GetRoomLevels()[before].roomLevel) set->Show();
    if (roomType != PandemicRoom && roomLevel < int(doorList.size()) && doorList[size_t(roomLevel)])
        doorList[size_t(roomLevel)]->Show();
}

void Room::PickSet(int materialSelection) {
    int firstChoice[] = {0, 1, 4};
    size_t set = size_t(roomLevel);
    if (HasChoices()) {
        roomButtonType = roomLevel == 0 ? 0 : materialSelection;
        set = size_t(firstChoice[roomLevel] + roomButtonType);
    }
    const auto& sets = GetRoomLevels();
    if (set < sets.size())
        currentRoom = sets[set];
    else
        Log::Warning("{}: no furniture for level {}", Object().Name(), roomLevel);
}

void Room::OpenRoomLevel() {
    if (currentRoom.roomLevel) currentRoom.roomLevel->Show();
    PaintByCard(Store().GetInt(ChoiceKey(roomLevel)));
    OpenRoomWalls();
    if (StateID == kBeautyHospital && roomType == BreastRoom && !staticWall) startSetWall();
    upgradeDone = true;
}

// What every set of the room shares, such as its doors.
void Room::PaintByCard(int materialSelection) {
    for (auto* changer : Object().AllBelow<ObjectMaterialChanger>(true))
        changer->SetObjectMaterial(materialSelection);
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

// ---- Clean and dirty

// A room that was left dirty is so again when the game comes back.
Routine Room::RestoreCleanliness() {
    co_await Seconds(0.1);
    if (Store().GetInt(Key("available")) == 1)
        CleanRoom();
    else
        BecomeDirty();
}

bool Room::IsEverythingClean() const {
    return std::all_of(currentRoom.roomObjects.begin(), currentRoom.roomObjects.end(), [](auto& object) {
        return !object || !object->Object().IsShown() || object->cleaned;
    });
}

void Room::BecomeDirty() {
    available = clean = false;
    if (cleanSign) cleanSign->Show();
    Store().SetInt(Key("available"), 0);
    for (auto& object : currentRoom.roomObjects)
        if (object && object->Object().IsShown() && object->cleaned) object->ObjectUsed();
    if (HelperManager* staff = HelperManager::Instance()) staff->NotifyHelpersForJob();
    // What was cleaned only a moment ago stays clean. When that is all there is, nobody would come to clean.
    if (CheckRoomAvailable()) RoomObjectCleaned(true, true);
}

void Room::RoomObjectCleaned(bool isHelper, bool instant) {
    if (available) return;
    available = CheckRoomAvailable();
    bool isPlayer = !isHelper && !instant;
    if (isPlayer) _playerHasCleaned = true;
    if (!available) return;

    if (isPlayer) DailyQuests::AddProgressToDailyQuest(DailyQuests::QuestType::CleanRoom, 1);
    roomWheelChair = nullptr;
    if (cleanSign) cleanSign->Hide();
    OpenPlaces();
    clean = tipMoneyReady = true;
    Store().SetInt(Key("available"), 1);
    if (_playerHasCleaned)
        InterstitialsAndBannerController::TriggerInterstitial(EInterstitialLocation::CompletingActions);
    if (VIPManager::Instance() && VIPManager::Instance()->isTakingVIP) available = false;
}

void Room::CleanRoom() {
    for (auto& object : currentRoom.roomObjects)
        if (object && object->Object().IsShown()) object->CleanInstant();
}

void Room::CleanRoomVIP() {
    for (auto& object : currentRoom.roomObjects)
        if (object && object->Object().IsShown()) object->CleanInstantVIP();
}

// ---- Everybody out

void Room::RemoveCurrentCustomer() {
    for (auto& patient : std::exchange(currentPatient, {}))
        if (patient) {
            KillTweens(patient->Object());  // half-way into a bed
            patient->RemovePatient();
        }
    EmptyPlaces();
}

void Room::RemoveObjectsFromJobs() {
    HelperManager* staff = HelperManager::Instance();
    if (!staff) return;
    for (auto& object : currentRoom.roomObjects) {
        auto job = std::find(staff->jobs.begin(), staff->jobs.end(), object);
        if (!object || !object->Object().IsShown() || job == staff->jobs.end()) continue;
        if (object->CleanParticle) object->CleanParticle->Play();
        object->cleaned = true;
        std::erase(staff->jobs, object);
    }
}

void Room::RemovePatientAndClean() { ClearOut(&Room::CleanRoom); }
void Room::RemovePatientAndCleanVIP() { ClearOut(&Room::CleanRoomVIP); }

void Room::ClearOut(void (Room::*cleanUp)()) {
    available = false;
    StopRoutines();
    HidePoints();
    (this->*cleanUp)();
    RemoveCurrentCustomer();
    RemoveObjectsFromJobs();
}

void Room::HidePoints() {
    for (auto& point : currentRoom.surgeryPoints)
        if (point) point->Object().Hide();
    if (doctorSign) doctorSign->Hide();
}

void Room::Describe(Report& report) const {
    report("roomIndex", roomIndex)("roomType", int(roomType))("roomLevel", roomLevel)("available", available)(
        "roomFull", roomFull)("clean", clean)("patients", currentPatient.size());
}
