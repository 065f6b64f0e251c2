// The gate before a department: locked with a chain until its zone is bought, then it opens with confetti.
#pragma once
#include <vector>

#include "engine/SceneObject.h"

class Animator;
class Collider;
class Particles;

class HospitalDoor final : public Component {
public:
    Ref<SceneObject> EnableStage;            // shown: the department is open
    std::vector<Ref<SceneObject>> gates;     // leaves that swing open once the lock is off
    std::vector<Ref<Animator>> gatesBeauty;  // leaves that open by themselves, and take the lock along
    std::vector<Ref<Collider>> colliders;
    std::vector<Ref<Particles>> confetties;
    std::vector<Ref<SceneObject>> DisableObjectAfterDoorOpen;
    Ref<SceneObject> DoorLockParent, DoorUnlockPartTransform, UnlockSR;
    Ref<Particles> LockDissapearVFX;

    void UnlockedDoor() { Run(OpenUp(true)); }
    void ShakeLockOfDoor();

    void OnStarted() override { Run(Restore()); }

private:
    Routine Restore();
    Routine OpenUp(bool isNew);
    Routine ThrowOffLock();
    void SwingLeaves(bool isNew);
    void ClearTheWay(bool isNew);
};
