// Raises the rooms of the medical and the beauty hospital.
#pragma once
#include "mechanics/rooms/RoomUpgradeBase.h"

class RoomUpgrade final : public RoomUpgradeBase {
public:
    bool rateUsTrigger = true;  // a good moment to ask how the player likes the game

    const PaySettings& Settings() const override;

protected:
    std::string PriceColumn() const override { return "cost_level" + std::to_string(upgradeLevel); }
    void Announce() override;
    void CountUpgrade() override;
};
