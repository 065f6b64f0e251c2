// Where supplies for the cabins are handed out.
#pragma once
#include "floor/ItemStation.h"

struct StationPlan {
    ItemStation::ItemType item;
    Vector3 place;  // one stands south of it
    int index = 0;
    int capacity = 8;
};
ItemStation& AddStation(SceneObject& parent, const StationPlan& plan);
SceneObject& AddBin(SceneObject& parent, Vector3 place);  // for what nobody needs any more

// By its number in the medical hospital.
SceneObject& AddStoreRoom(int number, Vector3 center);
