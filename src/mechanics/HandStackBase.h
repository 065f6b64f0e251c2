// What the player carries in the hands.
#pragma once
#include "engine/Component.h"
#include "engine/SceneObject.h"
#include "mechanics/RunningHospital.h"
#include "services/PositionRotationLock.h"

class Animator;
class Storage;

// The stack in the player's hands. Whoever adds or takes something calls `CheckStorageForIK` afterwards.
class HandStackBase : public Component {
public:
    Ref<Storage> handStorage;
    Ref<Animator> animator;                        // of who carries
    Ref<SceneObject> VacuumHandStorangeTransform;  // where the stack goes while the vacuum cleaner is out

    int GetMaxCapacity() const;
    virtual void CheckStorageForIK();                       // hands hold on only while there is something
    SceneObject* FindCarried(std::string_view name) const;  // the lowest of that kind
    int CountCarried(std::string_view name) const;
    void CarryForBooster(bool isActive, SceneObject* carryTransform);
    void VacuumStorongePosition(bool vacum);

    void OnCreated() override;
    void OnStarted() override;
    void Describe(Report& report) const override;

private:
    Ref<PositionRotationLock> _positionRotationLock;  // holds on to the ride while the player sits on it
};
