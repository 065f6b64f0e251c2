// A counter of the medical and the beauty hospital.
#pragma once
#include "mechanics/rooms/ItemStationBase.h"

class ItemStation final : public ItemStationBase {
public:
    // The first eight have the numbers of the missions.
    enum class ItemType { Electric, Food, Pill, Battery, BloodTube, Cream, Perfume, Mirror, Syringe };
    static std::string_view NameOf(ItemType type);

    int index = 0;  // its number, which the tutorials know
    ItemType type = ItemType::Battery;

    void InstantSpawn();
    void SetItemCollectSpeed();

    void OnStarted() override;
    void OnZoneEnter(Collider& other) override;

protected:
    SoundEffects SoundOfTaking() const override { return SoundEffects::XRayChargePickup; }
};
