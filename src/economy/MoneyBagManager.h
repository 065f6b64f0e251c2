// Bags of money that wait on the floor.
#pragma once
#include "engine/Component.h"
#include "engine/SceneObject.h"

class MoneyBagManager : public Component, public Single<MoneyBagManager> {
public:
    Ref<SceneObject> MoneyBagCanvas;
    bool activeMoneyBag = false;  // bags appear

    void OnCreated() override { BecomeInstance(); }
};
