#include "floor/ItemStation.h"

#include <array>

#include "engine/Physics.h"
#include "engine/Report.h"
#include "floor/PlayerMovement.h"
#include "floor/PlayerStorageManage.h"
#include "mechanics/Storage.h"
#include "services/ExtensionMethods.h"
#include "services/MervikVibration.h"
#include "services/Pool.h"
#include "services/SoundManager.h"
#include "services/database/DatabaseController.h"

using Quillon::Extensions::Database::DatabaseController;

std::string_view ItemStation::NameOf(ItemType type) {
    static constexpr std::array<std::string_view, 9> kNames = {
        "Electric", "Food", "Pill", "Battery", "BloodTube", "Cream", "Perfume", "Mirror", "Syringe"};
    size_t number = size_t(type);
    return number < kNames.size() ? kNames[number] : std::string_view();
}

// ---- Its stock

void ItemStation::OnStarted() {
    constexpr double kRefill = 1;
    if (!missionStation && Hospital().Index() == kMedicalHospital) InstantSpawn();
    double wait = animationItemState ? 0.1 : 0.5;
    CallEvery(3 * wait, kRefill, [this] { FillUpItem(); });
    if (!missionStation) return;
    if (takePoint) takePoint->Hide();
    auto* missions = SideMissionManager::Instance();
    if (!missions) return;
    missions->OnSideMissionAssigned.Add(*this, [this](auto mission) { OnSideMissionAssigned(mission); });
    missions->OnSideMissionCompleted.Add(*this, [this](auto mission) { OnSideMissionCompleted(mission); });
}

std::string_view ItemStation::ItemName() const {
    return missionStation ? NameOf(type) : std::string_view(itemName);
}

void ItemStation::InstantSpawn() {
    while (myStorage->Count() < myStorage->maxCapacity) {
        SceneObject* item = Pool::Borrow(itemName);
        if (!item) return;
        item->SetParent(myStorage->SpawnPoints->Child(int(myStorage->storedObjects.size())));
        item->SetLocalPosition({});
        item->SetLocalEuler({});
        item->SetLocalScale(1);  // the room may be popping up just now
        myStorage->storedObjects.push_back(item);
        myStorage->storedCount++;
    }
    myStorage->CheckStorage();
}

void ItemStation::SetItemCollectSpeed() {
    float seconds = DatabaseController::GetFloat("ActionTimes", "mc_collecting_item", "speed");
    if (seconds != 0) inTimeLimit = seconds;
}

void ItemStation::OnSideMissionAssigned(SideMissionManager::MissionType missionType) {
    if (takePoint && int(missionType) == int(type)) takePoint->Show();
}
void ItemStation::OnSideMissionCompleted(SideMissionManager::MissionType missionType) {
    if (takePoint && int(missionType) == int(type)) takePoint->Hide();
}

// ---- The player waits in front of it

// Until both hands are full. A patient's wish is a single thing.
std::optional<PlayerCall> ItemStation::CallPlayer() const {
    const Storage& hand = *Hospital().Hand().handStorage;
    bool isHandFull = hand.is_StorageMax || (missionStation && hand.carrysMissionItem);
    if (!takePoint || myStorage->Count() == 0 || isHandFull) return {};
    return PlayerCall{.place = takePoint->Position(),
                      .urgency = Urgency::OnDemand,
                      .gives = itemName,
                      // It had nothing to give, or nothing that anybody wished for.
                      .isUnnoticed = playerIn && !IsHandingOut()};
}

void ItemStation::OnZoneEnter(Collider& other) {
    CounterBase::OnZoneEnter(other);
    auto* player = PlayerMovement::Instance();
    if (other.Layer() == Layer::Player && player) player->lastItemStationIndex = index;
}

void ItemStation::Serve() { transfer = Run(missionStation ? TransferMissionItem(true) : Transfer()); }

Routine ItemStation::WaitForRing() {
    SetRing(0);
    SoundManager::Play(SoundEffects::Loading);
    if (fillImage)
        co_await ExtensionMethods::DOFillAmountInverse(*fillImage, 1, inTimeLimit).With(Ease::OutQuad);
    else
        co_await Seconds(inTimeLimit);
    SoundManager::Pause(SoundEffects::Loading);
}

// ---- Handing out

// One thing after the other. A full hand gives up what it got elsewhere.
Routine ItemStation::Transfer() {
    HandStackBase& hands = Hospital().Hand();
    Storage& hand = *hands.handStorage;
    for (bool isFirst = true; playerIn && myStorage->Count() > 0; isFirst = false) {
        if (hand.is_StorageMax && !CheckIsDiffrentItem()) break;
        if (!isFirst) co_await WaitForRing();
        if (!MakeRoom()) continue;
        myStorage->Drop(hand);
        MervikVibration::VibrateLight();
        SoundManager::Play(SoundEffects::XRayChargePickup);
        hands.CheckStorageForIK();
    }
    SetRing(0);
}

Routine ItemStation::TransferMissionItem(bool noDelay) {
    if (!noDelay) co_await Seconds(inTimeLimit);
    auto* missions = SideMissionManager::Instance();
    if (!missions || !missions->sideMissionStarted || int(missions->currentMission) != int(type)) co_return;
    Storage& hand = *Hospital().Hand().handStorage;
    if (!playerIn || hand.is_StorageMax || hand.carrysMissionItem || myStorage->Count() == 0) co_return;
    myStorage->Drop(hand);
    hand.carrysMissionItem = true;
    Hospital().Hand().CheckStorageForIK();
    SoundManager::Play(type == ItemType::Electric ? SoundEffects::DefibrilationPick
                       : type == ItemType::Food   ? SoundEffects::FoodPlatePick
                       : type == ItemType::Pill   ? SoundEffects::BloodTubePick
                                                  : SoundEffects::Null);
}

void ItemStation::Describe(Report& report) const {
    report("item", NameOf(type))("stock", myStorage ? myStorage->Count() : 0)("playerIn", playerIn);
}
