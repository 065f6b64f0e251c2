#include "vet/floor/staff/FoodAreaHelper.h"

#include <algorithm>

#include "engine/Animator.h"
#include "engine/Tween.h"
#include "mechanics/money/Storage.h"
#include "vet/floor/areas/FoodAreaVet.h"
#include "vet/floor/areas/FoodTableVet.h"
#include "vet/floor/rooms/ItemStationVet.h"

namespace {
constexpr std::string_view kDishes[] = {FoodTableVet::kFish, FoodTableVet::kSteak};
}

const StaffSettings& FoodAreaHelper::Settings() const {
    static constexpr StaffSettings settings;
    return settings;
}

void FoodAreaHelper::OnCreated() {
    AreaStaff::OnCreated();
    SceneObject* owner = Object().Ancestor(2);
    ownershipName = owner ? owner->Name() : std::string();
    prefName = ownershipName + "loaderLevel" + std::to_string(stageID);
}

// ---- Plates in the hands

int FoodAreaHelper::Carried(std::string_view dish) const {
    const auto& plates = helperStorage->storedObjects;
    return int(std::count_if(plates.begin(), plates.end(), [dish](const Ref<SceneObject>& plate) {
        return plate && plate->Name() == dish;
    }));
}
int FoodAreaHelper::CurrentFishCount() const { return Carried(FoodTableVet::kFish); }
int FoodAreaHelper::CurrentSteakCount() const { return Carried(FoodTableVet::kSteak); }

void FoodAreaHelper::Carry() { animator->isRigOn = helperStorage->Count() > 0; }

// ---- An order

bool FoodAreaHelper::CanServe(const FoodTableVet& table) const {
    if (helperStorage->Count() > 0) return true;
    return std::any_of(std::begin(kDishes), std::end(kDishes), [&](std::string_view dish) {
        auto* station = FoodAreaVet::Instance()->StationFor(dish);
        return table.Wanted(dish) > 0 && station && station->myStorage->Count() > 0;
    });
}

// An order that isn't complete yet comes first.
bool FoodAreaHelper::FindJob() {
    auto* area = FoodAreaVet::Instance();
    if (!area) return false;
    bool goesOn = tableToServe && !tableToServe->IsDinnerReady() && !tableToServe->waiterIsHere;
    Ref<FoodTableVet> table = goesOn ? tableToServe : area->GetTableForWaiter();
    if (!table || !CanServe(*table)) return false;
    tableToServe = table;
    table->waiterIsHere = true;
    return true;
}

bool FoodAreaHelper::IsJobOpen() const { return tableToServe && !tableToServe->IsDinnerReady(); }

void FoodAreaHelper::EndJob() {
    if (tableToServe) tableToServe->waiterIsHere = false;
}

Routine FoodAreaHelper::SetOut() {
    if (helperStorage->Count() > 0) co_return;
    for (std::string_view dish : kDishes) co_await TakeFood(dish);
}

Routine FoodAreaHelper::TakeFood(std::string_view dish) {
    Ref<ItemStationVet> station = FoodAreaVet::Instance()->StationFor(dish);
    if (!station || !IsJobOpen() || tableToServe->Wanted(dish) <= 0 || helperStorage->is_StorageMax)
        co_return;
    const SceneObject& place = station->takePoint ? *station->takePoint : station->Object();
    co_await WalkTo(place.Position(), Settings().arrival);
    if (!station || !IsJobOpen()) co_return;
    animator->SetFlag("walk", false);
    station->GiveItemToWaiter(*helperStorage, tableToServe->Wanted(dish));
    Carry();
}

Vector3 FoodAreaHelper::JobPlace() const {
    return (tableToServe->waiterPoint ? *tableToServe->waiterPoint : tableToServe->Object()).Position();
}

Routine FoodAreaHelper::Work() {
    LookLevelTo(Object(), tableToServe->Object().Position(), 0.2);
    while (tableToServe && helperStorage->Count() > 0) {
        Ref<SceneObject> plate = helperStorage->storedObjects.front();
        helperStorage->Remove(*plate);
        tableToServe->ServeByWaiter(*plate);
        co_await Seconds(0.1);
    }
    Carry();
    co_await Seconds(0.1);
}
