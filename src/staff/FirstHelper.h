// The first nurse and the first doctor of a hospital get a welcome: the camera flies to them while they
// appear.
#pragma once
#include "engine/SceneObject.h"

class NPCBase;
class Ownership;

// Beside the pad that hires them.
class FirstHelper final : public Component {
public:
    Ref<Ownership> firstHelperOwnership;
    Ref<NPCBase> helper;         // none: whoever stands below the pad
    Ref<SceneObject> extraShow;  // shown after the helper

    void OnStarted() override;
    void OnBoughtOwnership() { Run(Welcome()); }

private:
    NPCBase* FindHelper() const;
    Routine Welcome();
};
