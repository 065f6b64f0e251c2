// A shelf of the veterinary hospital that hands out one kind of things.
#pragma once
#include "mechanics/CounterBase.h"

class ItemStationVet : public CounterBase {
public:
    // The first four have the numbers of the missions.
    enum class ItemType { GlassHeader, Ball, Vitamin, Spray, Battery, BloodTube, Fish, Steak, FoodBox };
};
