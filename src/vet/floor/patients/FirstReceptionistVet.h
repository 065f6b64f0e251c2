// Welcomes the receptionists of the veterinary hospital, who pop up when the camera is there.
#pragma once
#include "mechanics/staff/ReceptionistWelcome.h"

class FirstReceptionistVet final : public ReceptionistWelcome {
protected:
    NewUnlockData StopAt(Ref<SceneObject> thing) const override {
        return {.unlockObject = thing, .doFollow = true, .unlockIndex = true, .scale = true};
    }
};
