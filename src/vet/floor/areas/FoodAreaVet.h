// The corner of the veterinary hospital where pets eat before they go home.
#pragma once
#include <string_view>
#include <vector>

#include "engine/SceneObject.h"

class FoodTableVet;
class ItemStationVet;

class FoodAreaVet final : public Component, public Single<FoodAreaVet> {
public:
    std::vector<Ref<FoodTableVet>> tables;  // all below it
    Ref<ItemStationVet> fishStation, steakStation;

    // Any that waits for its dinner, and has no waiter yet.
    FoodTableVet* GetTableForWaiter() const;
    ItemStationVet* StationFor(std::string_view dish) const;

    void OnCreated() override;
};
