// Chooses how money on the floor is outlined on this device.
#pragma once
#include "engine/Component.h"

class MoneyOutlineActivator : public Component {
public:
    void MoneyOutlineCheck() {}
};
