#include "vet/floor/areas/FoodAreaVet.h"

#include "engine/Random.h"
#include "vet/floor/areas/FoodTableVet.h"
#include "vet/floor/rooms/ItemStationVet.h"

void FoodAreaVet::OnCreated() {
    BecomeInstance();
    for (FoodTableVet* table : Object().AllBelow<FoodTableVet>(true)) tables.push_back(table);
}

FoodTableVet* FoodAreaVet::GetTableForWaiter() const {
    FoodTableVet* any = nullptr;
    int count = 0;
    for (const Ref<FoodTableVet>& table : tables)
        if (table && !table->IsDinnerReady() && !table->waiterIsHere && Random::Range(0, ++count) == 0)
            any = table.Get();
    return any;
}

ItemStationVet* FoodAreaVet::StationFor(std::string_view dish) const {
    return dish == FoodTableVet::kFish ? fishStation.Get() : steakStation.Get();
}
