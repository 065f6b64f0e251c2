// Receptionists are welcomed: the camera looks at them when they have been hired.
#pragma once
#include <vector>

#include "mechanics/screen/CameraDirector.h"

class Particles;
class PayStation;

// Beside the pad that hires them.
class ReceptionistWelcome : public Component {
public:
    Ref<PayStation> receptionistOwnership;
    std::vector<Ref<SceneObject>> receptionGameObject;  // visited one after the other
    Ref<Particles> receptionParticle;

    void OnStarted() override;

protected:
    virtual NewUnlockData StopAt(Ref<SceneObject> thing) const { return {.unlockObject = thing}; }

private:
    Routine Welcome();
};
