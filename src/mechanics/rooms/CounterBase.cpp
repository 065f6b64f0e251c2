#include "mechanics/rooms/CounterBase.h"

#include "engine/Clock.h"
#include "engine/Physics.h"
#include "mechanics/money/Storage.h"
#include "mechanics/player/HandStackBase.h"
#include "mechanics/player/PlayerBase.h"
#include "mechanics/progress/RunningHospital.h"
#include "services/ExtensionMethods.h"
#include "services/Pool.h"
#include "services/SoundManager.h"

// ---- Its stock

void CounterBase::FillUpItem() {
    constexpr int kMost = 12;
    for (int i = 0; i < kMost && !myStorage->is_StorageMax; i++) SpawnItem();
}

void CounterBase::SpawnItem() {
    if (myStorage->Count() >= myStorage->maxCapacity) return;
    SceneObject* item = Pool::Borrow(ItemName());
    if (!item) return;
    Prepare(*item);
    item->SetPosition(spawnTransform->Position());
    myStorage->Take(item, false);
}

void CounterBase::GiveItemToLoader(Storage& loaderStorage) {
    while (!loaderStorage.is_StorageMax && myStorage->Count() > 0) myStorage->Drop(loaderStorage);
}

// ---- The player waits in front of it

void CounterBase::OnZoneEnter(Collider& other) {
    if (other.Layer() != Layer::Player || playerIn) return;
    stand.settings = {.seconds = inTimeLimit, .marksBusy = true};
    stand.Enter();
    if (fillImage) ExtensionMethods::DOKillFillAmount(*fillImage);
    Hospital().Player().AfkAnimation = false;
}

void CounterBase::OnZoneStay(Collider& other) {
    if (other.Layer() != Layer::Player || playerIn || Hospital().Player().isMoving || !IsOpen()) return;
    playerIn = stand.Stay(float(Clock::Get().FrameSeconds()), false);
    SetRing(playerIn ? 0 : stand.Ring());
    if (!soundOn) SoundManager::Play(SoundEffects::Loading);
    soundOn = true;
    if (!playerIn) return;
    SoundManager::Pause(SoundEffects::Loading);
    Serve();
}

void CounterBase::OnZoneLeave(Collider& other) {
    if (other.Layer() == Layer::Player) StopWork();
}

void CounterBase::OnHidden() {
    if (stand.Seconds() > 0) StopWork();  // a hidden zone doesn't say that somebody left
}

void CounterBase::StopWork() {
    stand.Leave();
    playerIn = soundOn = false;
    SoundManager::Pause(SoundEffects::Loading);
    if (fillImage)
        ExtensionMethods::DOFillAmountInverse(*fillImage, 0, 0.3f)
            .With(Ease::OutQuad)
            .Then([ring = fillImage] { ring->Object().Hide(); });
    Hospital().Player().AfkAnimation = true;
    StopRoutines();
}

SceneObject* CounterBase::CheckIsDiffrentItem() const {
    const auto& carried = Hospital().Hand().handStorage->storedObjects;
    for (size_t i = carried.size(); i-- > 0;)
        if (carried[i] && carried[i]->Name() != ItemName()) return carried[i].Get();
    return nullptr;
}

bool CounterBase::MakeRoom() const {
    Storage& hand = *Hospital().Hand().handStorage;
    if (!hand.is_StorageMax) return true;
    SceneObject* other = CheckIsDiffrentItem();
    if (!other) return false;
    hand.carrysMissionItem = false;
    if (hand.Remove(*other)) Pool::GiveBack(other);
    return true;
}

void CounterBase::SetRing(float share) {
    if (!fillImage) return;
    fillImage->Object().Show();
    ExtensionMethods::SetFillAmountInverse(*fillImage, share);
}
