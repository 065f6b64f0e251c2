// A ride in the hospitals for people. The very first one is short, and the next one is of the same kind.
#pragma once
#include "mechanics/player/BoosterBase.h"

class Booster final : public BoosterBase {
public:
    enum BoosterType { Ostrich, F1, Hower, ElectricWheelChair };

    std::span<const Sounds> Kinds() const override;
    static float GetDuration();  // seconds of a usual ride

protected:
    int KindByLevel() const override;
    float BeginRide() override;
    bool StandsStill() const override;  // while the camera shows something else
};
