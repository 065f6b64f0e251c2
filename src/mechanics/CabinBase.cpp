#include "mechanics/CabinBase.h"

#include <algorithm>

#include "engine/Physics.h"
#include "engine/Report.h"
#include "engine/Tween.h"
#include "engine/WallClock.h"
#include "mechanics/HandStackBase.h"
#include "mechanics/MoneyNotes.h"
#include "mechanics/Storage.h"
#include "services/EventManager.h"
#include "services/MervikVibration.h"
#include "services/Pool.h"
#include "services/SoundManager.h"
#include "services/StageDefiner.h"

static int64_t GetCurrentUnixTimestampMinutes() { return WallClock::UnixSeconds() / 60; }

void CabinBase::OnStarted() {
    stageID = StageDefiner::Of(Object());
    CheckXrayBatteryLifes();
    emptyTime = GetCurrentUnixTimestampMinutes();
}

void CabinBase::OnHidden() {
    playerIN = false;
    working = false;  // whoever was inside is looked after by nobody any more
}

// ---- Supplies from the player: one look through the hands for each visit

void CabinBase::OnZoneEnter(Collider& other) {
    if (other.Layer() != Layer::Player || playerIN || !IsItemNeeded()) return;
    playerIN = true;
    Stop(intake);  // still waiting for its next look, if the player has only just left
    intake = Run(GetItemForCabin());
}

void CabinBase::OnZoneLeave(Collider& other) {
    if (other.Layer() == Layer::Player) playerIN = false;
}

Routine CabinBase::GetItemForCabin() {
    Storage& hand = *Hospital().Hand().handStorage;
    for (size_t place = hand.storedObjects.size(); place-- > 0 && playerIN;) {
        // Others may have taken things out meanwhile.
        Ref<SceneObject> item = place < hand.storedObjects.size() ? hand.storedObjects[place] : nullptr;
        if (item && item->Name() == itemName && IsItemNeeded()) TakeFromPlayer(hand, *item);
        co_await Seconds(0.25);
    }
}

void CabinBase::TakeFromPlayer(Storage& hand, SceneObject& item) {
    TakeFrom(hand, item);
    Hospital().Hand().CheckStorageForIK();
    SoundManager::Play(SoundEffects::XRayChargeDrop);
    CheckXrayBatteryLifes();
    CountDrop();
    PlayerDropEvent();
    emptyTime = 0;
}

void CabinBase::TakeFrom(Storage& storage, SceneObject& item) {
    storage.Remove(item);
    XRayAvailable();
    ThrowItemIn(item);
}

void CabinBase::ThrowItemIn(SceneObject& item) {
    item.SetParent(nullptr);
    KillTweens(item);
    JumpTo(item, waitPoint->Position(), 0.5f, 1, 0.25).With(Ease::Linear).Then([thrown = Ref(item)] {
        MervikVibration::VibrateLight();
        if (Pool* pool = Pool::Instance()) pool->SendBack(thrown.Get());
    });
}

void CabinBase::PlayerDropEvent() {
    int minutesPassed = emptyTime > 0 ? int(GetCurrentUnixTimestampMinutes() - emptyTime) : 0;
    dropCount++;
    EventManager::SpecialRoomEvent(dropCount, NumberedName(), "zone_" + std::to_string(stageID + 1), itemName,
                                   minutesPassed);
}

// ---- Supplies from a loader

void CabinBase::GetItemFromLoader(Storage& storage) {
    Ref<SceneObject> item = storage.storedObjects.empty() ? nullptr : storage.storedObjects.front();
    if (!item) return;
    TakeFrom(storage, *item);
    CheckXrayBatteryLifes();
}

// ---- Charges

void CabinBase::InstantFull() {
    batteryLife = maxItemForCabin;
    CheckXrayBatteryLifes();
}

void CabinBase::XRayAvailable() {
    batteryLife += itemLoadCount;
    if (doorBlock) doorBlock->Hide();
}

void CabinBase::CheckXrayBatteryLifes() {
    if (takePoint) takePoint->SetActive(IsItemNeeded());
    if (doorBlock) doorBlock->SetActive(batteryLife == 0);
    if (!IsItemNeeded()) playerIN = false;
}

Routine CabinBase::CabinUsed() {
    batteryLife = std::max(batteryLife - 1, 0);
    CountUse();
    if (batteryLife == 0) emptyTime = GetCurrentUnixTimestampMinutes();
    CheckXrayBatteryLifes();
    co_await Seconds(0.5);
}

// ---- Money

void CabinBase::SpawnMoney(Vector3 spawnPosition) {
    if (Storage* pile = MoneyPile()) PayUnlessFull(*pile, kFee, spawnPosition + kUp);
}

Routine CabinBase::SpawnMoneyCR(Ref<SceneObject> payer, float extraDelay) {
    co_await Seconds(1.7 + extraDelay);
    SpawnMoney(payer ? payer->Position() : customerWayPoint->Position());
}

void CabinBase::Describe(Report& report) const {
    report("batteryLife", batteryLife)("working", working)("itemName", itemName)("playerIN", playerIN);
    report("dropCount", dropCount)("stageID", stageID);
}
