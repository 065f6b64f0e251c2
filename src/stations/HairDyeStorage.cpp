#include "stations/HairDyeStorage.h"

#include "engine/Log.h"
#include "engine/Report.h"
#include "engine/Tween.h"
#include "floor/PlayerStorageManage.h"
#include "mechanics/money/Storage.h"
#include "services/Pool.h"
#include "stations/HairDyeHelper.h"
#include "stations/HairDyeStation.h"

// ---- Its stock

void HairDyeStorage::OnShown() {
    refill = CallEvery(1, 1, [this] { FillUpItem(); });
}

void HairDyeStorage::OnHidden() {
    CounterBase::OnHidden();
    CancelCall(refill);
}

void HairDyeStorage::Prepare(SceneObject& item) const { HairDyeStation::OpenDyeVisual(item, dyeType); }

// ---- The player

bool HairDyeStorage::IsOpen() const {
    return !blocked && !PlayerStorageManage::Instance()->PlayerHasSameDye(dyeType);
}

void HairDyeStorage::SelectAction() {
    const PlayerStorageManage& hands = *PlayerStorageManage::Instance();
    if (!hands.PlayerHasDye()) return Transfer();
    if (hands.PlayerHasSameDye(dyeType)) return Log::Info("Already Have Same Color");
    if (!hands.PlayerHasBlackDye()) MixDyeWithPlayer();
}

void HairDyeStorage::Transfer() {
    PlayerStorageManage& hands = *PlayerStorageManage::Instance();
    if (myStorage->Count() == 0 || !MakeRoom()) return;
    myStorage->Drop(*hands.handStorage);
    hands.PlayerTakedDye(dyeType);
    hands.currentDyeTransform = hands.handStorage->Top();
    hands.CheckStorageForIK();
}

// ---- Mixing: a bottle hops into the carried one, which may be gone by then

Ref<SceneObject> HairDyeStorage::TakeBottle() {
    Ref<SceneObject> bottle = myStorage->RemoveTop();
    if (!bottle) return nullptr;
    KillTweens(*bottle);  // it may still be on its way onto the shelf
    bottle->SetParent(Pool::Instance()->Taken.Get());
    return bottle;
}

void HairDyeStorage::MixDyeWithPlayer() {
    PlayerStorageManage& hands = *PlayerStorageManage::Instance();
    Ref<SceneObject> bottle = hands.currentDyeTransform ? TakeBottle() : nullptr;
    if (!bottle) return;
    hands.AddDyeToHistory(dyeType);
    JumpTo(*bottle, hands.currentDyeTransform->Position(), 1, 1, 0.25).Then([this, bottle] {
        PlayerStorageManage& hands = *PlayerStorageManage::Instance();
        if (SceneObject* carried = hands.currentDyeTransform.Get())
            hairDyeStation->Mixing(hands.currentDye, dyeType, *carried);
        Pool::Instance()->SendBack(bottle.Get());
    });
}

void HairDyeStorage::MixDyeWithHelper(HairDyeHelper& helper) {
    SceneObject* carried = helper.helperStorage->Top();
    Ref<SceneObject> bottle = carried ? TakeBottle() : nullptr;
    if (!bottle) return;
    JumpTo(*bottle, carried->Position(), 1, 1, 0.25).Then([this, bottle, helper = Ref(helper)] {
        if (SceneObject* carried = helper->helperStorage->Top())
            hairDyeStation->HelperMixing(helper->currentDye, dyeType, *carried, *helper);
        Pool::Instance()->SendBack(bottle.Get());
    });
}

void HairDyeStorage::Describe(Report& report) const {
    report("dyeType", int(dyeType))("stock", myStorage ? myStorage->Count() : 0)("playerIn", playerIn);
    report("blocked", blocked);
}
