#include "mechanics/rooms/BinBase.h"

#include "engine/Clock.h"
#include "engine/Physics.h"
#include "engine/Report.h"
#include "mechanics/money/Storage.h"
#include "mechanics/player/HandStackBase.h"
#include "mechanics/player/PlayerBase.h"
#include "services/MervikVibration.h"
#include "services/Pool.h"
#include "services/SoundManager.h"

std::optional<PlayerCall> BinBase::CallPlayer() const {
    if (Hospital().Hand().handStorage->Count() == 0) return {};
    return PlayerCall{.place = zone->Position(), .urgency = Urgency::Waste};
}

void BinBase::OnZoneStay(Collider& other) {
    if (other.Layer() != Layer::Player) return;
    bool isMoving = Hospital().Player().isMoving;
    if (isMoving) Rest();  // standing still again begins anew
    if (!stand.Stay(float(Clock::Get().PhysicsStepSeconds()), isMoving)) return;
    canDrop = true;
    Run(GetItemFromPlayer());
}

void BinBase::OnZoneLeave(Collider& other) {
    if (other.Layer() == Layer::Player) Rest();
}

void BinBase::OnHidden() { Rest(); }

void BinBase::Rest() {
    stand.Leave();
    canDrop = false;
}

Routine BinBase::GetItemFromPlayer() {
    HandStackBase& hands = Hospital().Hand();
    Storage& stack = *hands.handStorage;
    while (canDrop && stack.Count() > 0) {
        Ref<SceneObject> item = stack.storedObjects.front();
        stack.Remove(*item);
        if (item->Name() != "Battery")
            stack.carrysMissionItem = false;  // the next wish can be fulfilled again
        Forget(*item);
        ThrowItemIn(*item);
        SoundManager::Play(SoundEffects::Trash);
        hands.CheckStorageForIK();
        co_await Seconds(0.25);
    }
}

void BinBase::GetItemFromLoader(Storage& storage) {
    while (SceneObject* item = storage.Top()) {
        storage.Remove(*item);
        ThrowItemIn(*item);
    }
}

void BinBase::ThrowItemIn(SceneObject& item) {
    MervikVibration::VibrateLight();
    Pool::GiveBack(&item);
}

void BinBase::Describe(Report& report) const { report("canDrop", canDrop); }
