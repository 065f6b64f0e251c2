#include "floor/ItemStation.h"

#include <array>

#include "engine/Physics.h"
#include "floor/PlayerMovement.h"
#include "mechanics/money/Storage.h"
#include "mechanics/progress/RunningHospital.h"
#include "services/Pool.h"
#include "services/database/DatabaseController.h"

using Quillon::Extensions::Database::DatabaseController;

std::string_view ItemStation::NameOf(ItemType type) {
    static constexpr std::array<std::string_view, 9> kNames = {
        "Electric", "Food", "Pill", "Battery", "BloodTube", "Cream", "Perfume", "Mirror", "Syringe"};
    size_t number = size_t(type);
    return number < kNames.size() ? kNames[number] : std::string_view();
}

void ItemStation::OnStarted() {
    SetItemCollectSpeed();
    if (!missionStation && Hospital().Index() == kMedicalHospital) InstantSpawn();
    ItemStationBase::OnStarted();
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

void ItemStation::OnZoneEnter(Collider& other) {
    ItemStationBase::OnZoneEnter(other);
    auto* player = PlayerMovement::Instance();
    if (other.Layer() == Layer::Player && player) player->lastItemStationIndex = index;
}
