// Raises the rooms of the veterinary hospital.
#pragma once
#include "mechanics/rooms/RoomUpgradeBase.h"

class RoomUpgradeVet final : public RoomUpgradeBase {
public:
    const PaySettings& Settings() const override;

protected:
    std::string PriceColumn() const override { return "cost_level_" + std::to_string(upgradeLevel); }
    std::string OfferArea() const override { return "null"; }
    void Announce() override;
};
