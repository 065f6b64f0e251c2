// The pieces of a room that patients leave dirty. The dirt is a model of its own, so that it can shrink away
// while somebody cleans. Footprint at most 0.8 x 0.8, with the dirt 1.0 x 1.0.
#pragma once
#include "content/furniture/Beds.h"

struct RoomObjectLook {
    const char* name;
    Furniture clean;
    Furniture dirt;
};

extern const RoomObjectLook kWashbasin, kWasteBin, kLinenBasket, kInstrumentTray, kTowelRack, kTeaTable,
    kFlowerStand, kMedicineCart;
