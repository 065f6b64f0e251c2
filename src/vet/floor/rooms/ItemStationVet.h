// A shelf of the veterinary hospital that hands out one kind of things.
#pragma once
#include "mechanics/rooms/ItemStationBase.h"

class ItemStationVet final : public ItemStationBase {
public:
    void GiveItemToWaiter(Storage& waiterStorage, int max);  // at once, as far as there is

protected:
    SoundEffects SoundOfTaking() const override { return SoundEffects::BloodTubePick; }
};
