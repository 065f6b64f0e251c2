// Somebody who waits for a new hair colour.
#pragma once
#include "engine/Component.h"
#include "stations/HairDyeStation.h"

class HairDyeCustomer : public Component {
public:
    void SetCustomerNeed(DyeType dyeType) {}
};
