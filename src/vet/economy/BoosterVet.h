// A ride in the veterinary hospital: it always lasts as long, and no camera stops its time.
#pragma once
#include "mechanics/player/BoosterBase.h"

class BoosterVet final : public BoosterBase {
public:
    enum BoosterType { F1, Ostrich, Hower, ElectricWheelChair };

    std::span<const Sounds> Kinds() const override;

protected:
    int KindByLevel() const override;
    float BeginRide() override;
};
