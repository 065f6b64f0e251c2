// The chair where hair is dyed.
#pragma once
#include "engine/Component.h"

class HairDyeCustomer;

enum class DyeType { YellowDye, BlueDye, RedDye, OrangeDye, GreenDye, VioletDye, BlackDye, Null };

class HairDyeStation : public Component, public Single<HairDyeStation> {
public:
    using DyeType = ::DyeType;

    void OnCreated() override { BecomeInstance(); }
    bool ThereIsSpaceInLine() const { return false; }
    void SendCustomerHere(HairDyeCustomer& customer) {}
};
