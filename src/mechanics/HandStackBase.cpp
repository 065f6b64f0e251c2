/*
 * Looks after the stack in the player's hands: how much it holds, whether the arms reach for it,
 * what is in it and where it sits. OnCreated fetches the lock that CarryForBooster uses, and
 * OnStarted sets the capacity a moment later. The stack itself is handStorage, which has to be set
 * before these steps run.
 */
#include "mechanics/HandStackBase.h"

#include <algorithm>

#include "engine/Animator.h"
#include "engine/Report.h"
#include "mechanics/AbilityValues.h"
#include "mechanics/Storage.h"

void HandStackBase::OnCreated() {
    Hospital().Enter(*this);
    _positionRotationLock = Object().Need<PositionRotationLock>();
}

void HandStackBase::OnStarted() {
    CallLater(0.1, [this] {
        // The limit is set first, so that CheckStorage already works with the new one.
        handStorage->maxCapacity = GetMaxCapacity();
        handStorage->CheckStorage();
    });
}

int HandStackBase::GetMaxCapacity() const {
    constexpr int kTwoHands = 3;
    // Fractions are cut off: an ability value of 2.9 adds 2, which makes 5.
    return kTwoHands + int(Ability::ValueOf(Ability::AbilityType::StorageCapacity));
}

void HandStackBase::CheckStorageForIK() {
    if (animator) animator->isRigOn = handStorage->Count() > 0;
}

SceneObject* HandStackBase::FindCarried(std::string_view name) const {
    // Empty entries are skipped. The object stays in the stack, so the caller gets a pointer to
    // look at, not ownership.
    for (const auto& one : handStorage->storedObjects)
        if (one && one->Name() == name) return one.Get();
    return nullptr;
}

int HandStackBase::CountCarried(std::string_view name) const {
    return int(std::ranges::count_if(handStorage->storedObjects,
                                     [name](const auto& one) { return one && one->Name() == name; }));
}

void HandStackBase::CarryForBooster(bool isActive, SceneObject* carryTransform) {
    constexpr Vector3 kHolderAtRest{0, -0.25f, 0.75f}, kStackAtRest{0, 0, -0.14f};
    _positionRotationLock->lockObject = isActive ? carryTransform : nullptr;
    // During a ride the lock takes care of the position. Only after it has been released are the
    // holder and the stack put back to their resting offsets.
    if (isActive) return;
    Object().SetLocalPosition(kHolderAtRest);
    Object().SetLocalEuler({});
    handStorage->Object().SetLocalPosition(kStackAtRest);
}

void HandStackBase::VacuumStorongePosition(bool vacum) {
    SceneObject& stack = handStorage->Object();
    if (vacum && VacuumHandStorangeTransform)
        stack.SetPosition(VacuumHandStorangeTransform->Position());
    else
        stack.SetLocalPosition({});
}

void HandStackBase::Describe(Report& report) const {
    if (handStorage) report("carries", handStorage->Count())("capacity", handStorage->maxCapacity);
}
