// Rich owners who throw money about.
#pragma once
#include "engine/Component.h"

class VIPManagerVet : public Component, public Single<VIPManagerVet> {
public:
    int vipMoneyValue = 0;

    void OnCreated() override { BecomeInstance(); }
    void Deactivate() {}
};
