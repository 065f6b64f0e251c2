#include "stations/HairDyeCustomerPoint.h"

#include "engine/Physics.h"
#include "engine/Report.h"
#include "engine/Tween.h"
#include "floor/PlayerStorageManage.h"
#include "services/Pool.h"
#include "stations/HairDyeCustomer.h"
#include "stations/HairDyeHelper.h"
#include "stations/HairDyeStation.h"

void HairDyeCustomerPoint::Welcome(HairDyeCustomer& customer) {
    Clear();
    currentCustomer = customer;
}

void HairDyeCustomerPoint::Clear() {
    currentCustomer = nullptr;
    itemDroped = isServed = false;
}

void HairDyeCustomerPoint::OnZoneStay(Collider& other) {
    auto* hands = PlayerStorageManage::Instance();
    if (other.Layer() != Layer::Player || blocked || !IsSomebodyWaiting() || !hands) return;
    if (hands->currentDye != DyeType::Null) Run(GetItemForCustomer());
}

Routine HairDyeCustomerPoint::GetItemForCustomer() {
    DyeType dye = PlayerStorageManage::Instance()->currentDye;
    Ref<SceneObject> bottle = PlayerStorageManage::Instance()->GetDyeFromPlayer();
    if (!bottle) co_return;
    dropedDye = dye;
    defaultColor = currentCustomer->HairColor();
    co_await DyeHair(bottle, hairdyeStation->GetOrderColor(dye));
}

// Staff know what they do: it counts as the colour that was ordered.
Routine HairDyeCustomerPoint::GetItemFromHelper(Ref<SceneObject> item, Ref<HairDyeHelper> helper) {
    dropedDye = currentCustomer->customerNeed;
    co_await DyeHair(item, hairdyeStation->GetOrderColor(helper->currentDye));
}

Routine HairDyeCustomerPoint::DyeHair(Ref<SceneObject> bottle, Color color) {
    isServed = true;  // or somebody else would serve them while the bottle flies
    bottle->SetParent(Pool::Instance()->Taken.Get());
    co_await JumpTo(*bottle, currentCustomer->HairPlace(), 1, 1, 0.25);
    if (auto* hands = PlayerStorageManage::Instance()) hands->BlowDyeParticle(dropedDye, *bottle);
    Pool::Instance()->SendBack(bottle.Get());
    if (!currentCustomer) co_return;  // they didn't wait for it
    currentCustomer->DyeHair(color);
    itemDroped = true;
    currentCustomer = nullptr;
}

void HairDyeCustomerPoint::Describe(Report& report) const {
    report("hasCustomer", bool(currentCustomer))("itemDroped", itemDroped)("blocked", blocked);
}
