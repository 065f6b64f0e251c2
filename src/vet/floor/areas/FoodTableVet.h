// A table of the food area, where a pet eats what its owner has ordered.
#pragma once
#include <string_view>

#include "engine/SceneObject.h"

class FoodTableVet final : public Component {
public:
    static constexpr std::string_view kFish = "Fish", kSteak = "Steak";  // kinds of the pool

    Ref<SceneObject> waiterPoint;       // where a waiter serves
    int fishCount = 0, steakCount = 0;  // plates that are still wanted
    bool waiterIsHere = false;          // somebody has taken the order

    int Wanted(std::string_view dish) const { return dish == kFish ? fishCount : steakCount; }
    bool IsDinnerReady() const { return fishCount <= 0 && steakCount <= 0; }
    // The plate flies to the table. One that nobody has ordered is gone, too.
    void ServeByWaiter(SceneObject& plate);
};
