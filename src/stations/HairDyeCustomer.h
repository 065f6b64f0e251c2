// Somebody who waits for a new hair colour.
#pragma once
#include "engine/Component.h"
#include "engine/SceneObject.h"
#include "stations/HairDyeStation.h"

class HairDyeCustomer : public Component {
public:
    Ref<SceneObject> exitPoint;

    void SetCustomerNeed(DyeType dyeType) {}
};
