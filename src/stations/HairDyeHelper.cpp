#include "stations/HairDyeHelper.h"

#include "engine/Animator.h"
#include "engine/Log.h"
#include "engine/Report.h"
#include "mechanics/money/Storage.h"
#include "services/Pool.h"
#include "stations/HairDyeCustomer.h"
#include "stations/HairDyeCustomerPoint.h"
#include "stations/HairDyeStation.h"
#include "stations/HairDyeStorage.h"

const StaffSettings& HairDyeHelper::Settings() const {
    static constexpr StaffSettings settings{.firstSearch = 0.1f};
    return settings;
}

// ---- The order

bool HairDyeHelper::FindJob() {
    customer = hairDyeStation->hairDyeCustomerPoint->currentCustomer;
    if (!IsJobOpen()) return false;
    Log::Info("++Kontrol 1");
    GetOrder();
    return !dyeOrder.empty();
}

bool HairDyeHelper::IsJobOpen() const {
    const HairDyeCustomerPoint& point = *hairDyeStation->hairDyeCustomerPoint;
    return customer && point.IsSomebodyWaiting() && point.currentCustomer == customer;
}

void HairDyeHelper::GetOrder() {
    Log::Info("++Kontrol 2");
    dyeOrder = hairDyeStation->ColoursFor(customer->customerNeed);
}

// ---- Fetching

Routine HairDyeHelper::SetOut() {
    while (!dyeOrder.empty() && IsJobOpen()) {
        Ref<HairDyeStorage> shelf = CorrectStorage(dyeOrder.front());
        dyeOrder.erase(dyeOrder.begin());
        if (!shelf) continue;
        Log::Info("++Kontrol 3");
        co_await MoveToDyeStorage(shelf);
    }
}

HairDyeStorage* HairDyeHelper::CorrectStorage(DyeType dye) const {
    for (const Ref<HairDyeStorage>& shelf : hairDyeStorages)
        if (shelf && shelf->dyeType == dye) return shelf.Get();
    return nullptr;
}

Routine HairDyeHelper::MoveToDyeStorage(Ref<HairDyeStorage> hairDyeStorage) {
    co_await WalkTo(hairDyeStorage->takePoint->Position(), Settings().arrival);
    if (!IsJobOpen()) co_return;
    if (helperStorage->Count() > 0) {
        hairDyeStorage->MixDyeWithHelper(*this);
    } else {
        hairDyeStorage->GiveItemToLoader(*helperStorage);
        currentDye = hairDyeStorage->dyeType;
    }
    Carry();
    co_await Seconds(0.25);
}

void HairDyeHelper::Carry() { animator->isRigOn = helperStorage->Count() > 0; }

// ---- Delivering

Vector3 HairDyeHelper::JobPlace() const { return hairDyeStation->chairDestination->Position(); }

Routine HairDyeHelper::Work() {
    Log::Info("++Kontrol 4");
    Ref<SceneObject> bottle = helperStorage->RemoveTop();
    Carry();
    if (!bottle) co_return;  // the shelf was empty
    HairDyeCustomerPoint& point = *hairDyeStation->hairDyeCustomerPoint;
    point.Run(point.GetItemFromHelper(bottle, *this));
    co_await Seconds(0.25);
}

// A bottle that nobody needs any more is put away.
void HairDyeHelper::EndJob() {
    helperStorage->SendBackAllObjects();
    currentDye = DyeType::Null;
    Carry();
}

void HairDyeHelper::Describe(Report& report) const {
    NPCBase::Describe(report);
    report("currentDye", int(currentDye))("carries", helperStorage ? helperStorage->Count() : 0);
}
