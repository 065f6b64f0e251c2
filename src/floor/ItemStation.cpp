#include "floor/ItemStation.h"

#include <array>

#include "engine/Clock.h"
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

void ItemStation::FillUpItem() {
    constexpr int kMost = 12;
    for (int i = 0; i < kMost && !myStorage->is_StorageMax; i++) SpawnItem();
}

void ItemStation::SpawnItem() {
    if (myStorage->Count() >= myStorage->maxCapacity) return;
    SceneObject* item = Pool::Instance()->Get(missionStation ? NameOf(type) : std::string_view(itemName));
    if (!item) return;
    item->SetPosition(spawnTransform->Position());
    myStorage->Take(item, false);
}

void ItemStation::InstantSpawn() {
    while (myStorage->Count() < myStorage->maxCapacity) {
        SceneObject* item = Pool::Instance()->Get(itemName);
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

void ItemStation::GiveItemToLoader(Storage& loaderStorage) {
    while (!loaderStorage.is_StorageMax && myStorage->Count() > 0) myStorage->Drop(loaderStorage);
}

// ---- The player waits in front of it

void ItemStation::OnZoneEnter(Collider& other) {
    if (other.Layer() != Layer::Player || playerIn) return;
    stand.settings = {.seconds = inTimeLimit, .marksBusy = true};
    stand.Enter();
    if (fillImage) ExtensionMethods::DOKillFillAmount(*fillImage);
    if (auto* player = PlayerMovement::Instance()) {
        player->AfkAnimation = false;
        player->lastItemStationIndex = index;
    }
}

void ItemStation::OnZoneStay(Collider& other) {
    if (other.Layer() != Layer::Player || playerIn || Hospital().Player().isMoving) return;
    playerIn = stand.Stay(float(Clock::Get().FrameSeconds()), false);
    SetRing(playerIn ? 0 : stand.Ring());
    if (!soundOn) SoundManager::Play(SoundEffects::Loading);
    soundOn = true;
    if (!playerIn) return;
    SoundManager::Pause(SoundEffects::Loading);
    transfer = Run(missionStation ? TransferMissionItem(true) : Transfer());
}

void ItemStation::OnZoneLeave(Collider& other) {
    if (other.Layer() == Layer::Player) StopWork();
}

void ItemStation::OnHidden() {
    if (stand.Seconds() > 0) StopWork();  // a hidden zone doesn't say that somebody left
}

void ItemStation::StopWork() {
    stand.Leave();
    playerIn = soundOn = false;
    SoundManager::Pause(SoundEffects::Loading);
    if (fillImage)
        ExtensionMethods::DOFillAmountInverse(*fillImage, 0, 0.3f)
            .With(Ease::OutQuad)
            .Then([ring = fillImage] { ring->Object().Hide(); });
    if (auto* player = PlayerMovement::Instance()) player->AfkAnimation = true;
    StopRoutines();
}

void ItemStation::SetRing(float share) {
    if (!fillImage) return;
    fillImage->Object().Show();
    ExtensionMethods::SetFillAmountInverse(*fillImage, share);
}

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

SceneObject* ItemStation::CheckIsDiffrentItem() const {
    const auto& carried = Hospital().Hand().handStorage->storedObjects;
    for (size_t i = carried.size(); i-- > 0;)
        if (carried[i] && carried[i]->Name() != NameOf(type)) return carried[i].Get();
    return nullptr;
}

// One thing after the other. A full hand gives up what it got elsewhere.
Routine ItemStation::Transfer() {
    HandStackBase& hands = Hospital().Hand();
    Storage& hand = *hands.handStorage;
    for (bool isFirst = true; playerIn && myStorage->Count() > 0; isFirst = false) {
        if (hand.is_StorageMax && !CheckIsDiffrentItem()) break;
        if (!isFirst) co_await WaitForRing();
        if (hand.is_StorageMax) {
            SceneObject* other = CheckIsDiffrentItem();
            if (!other) continue;
            hand.carrysMissionItem = false;
            if (hand.Remove(*other)) Pool::Instance()->SendBack(other);
        }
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
