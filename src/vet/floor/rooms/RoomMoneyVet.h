// The money of a treatment room for pets. Every patient leaves a tip.
#pragma once
#include "mechanics/rooms/RoomMoneyBase.h"

class RoomMoneyVet final : public RoomMoneyBase {
public:
    int moneyPriceMultiply() const override;

protected:
    const TipSettings& Tips() const override;
};
