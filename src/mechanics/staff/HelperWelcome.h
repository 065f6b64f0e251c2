// The first nurse and the first doctor of a hospital get a welcome: the camera flies to them while they
// appear.
#pragma once
#include "engine/SceneObject.h"

class NPCBase;
class PayStation;

// Beside the pad that hires them.
class HelperWelcome : public Component {
public:
    Ref<PayStation> firstHelperOwnership;
    Ref<NPCBase> helper;         // none: whoever stands below the pad
    Ref<SceneObject> extraShow;  // shown after the helper

    void OnStarted() override;
    void OnBoughtOwnership() { Run(Welcome()); }

protected:
    virtual void Celebrate() {}  // the helper stands there

private:
    NPCBase* FindHelper() const;
    Routine Welcome();
};
