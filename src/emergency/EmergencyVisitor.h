// Knows when the player is in the emergency ward. Who leaves it for the first time with a dirty bed behind
// them is shown that bed, and kits stay in the ward.
#pragma once
#include "engine/Component.h"

class EmergencyBed;

class EmergencyVisitor final : public Component {
public:
    void OnZoneEnter(Collider& other) override;
    void OnZoneStay(Collider& other) override;
    void OnZoneLeave(Collider& other) override;

private:
    static void CheckAndShowDirtyBeds();
};
