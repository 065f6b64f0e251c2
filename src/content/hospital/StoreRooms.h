// Where supplies for the cabins are handed out.
#pragma once
#include <span>

#include "floor/ItemStation.h"

struct StationPlan {
    ItemStation::ItemType item;
    Vector3 place;  // one stands south of it
    int index = 0;
    int capacity = 8;
};
ItemStation& AddStation(SceneObject& parent, const StationPlan& plan);
SceneObject& AddBin(SceneObject& parent, Vector3 place);  // for what nobody needs any more

// A store has room for two stations.
inline constexpr Vector3 kLeftStation{-2, 0, 2}, kRightStation{0.2f, 0, 2};
SceneObject& AddStoreRoom(int number, Vector3 center, std::span<const StationPlan> stations);
