// What the player carries in the hands.
#pragma once
#include "engine/Component.h"
#include "mechanics/RunningHospital.h"

class Storage;

// The stack in the player's hands. Whoever adds or takes something calls `CheckStorageForIK` afterwards.
class HandStackBase : public Component {
public:
    Ref<Storage> handStorage;

    virtual void CheckStorageForIK() {}

    void OnCreated() override { Hospital().Enter(*this); }
};
