#include "rooms/SurgeryPoint.h"

#include "engine/Report.h"

Routine SurgeryPoint::StartSurgeon() { return {}; }
Routine SurgeryPoint::StartHelperSurgeon() { return {}; }
float SurgeryPoint::GetPlayerSurgerySpeed() const { return 1; }
float SurgeryPoint::GetHelperSurgerySpeed() const { return 1; }
float SurgeryPoint::GetDoctorAbility() const { return 0; }

void SurgeryPoint::OnCreated() {}
void SurgeryPoint::OnShown() {}
void SurgeryPoint::OnHidden() {}
void SurgeryPoint::OnZoneEnter(Collider& other) {}
void SurgeryPoint::OnZoneLeave(Collider& other) {}

void SurgeryPoint::Describe(Report& report) const {
    report("surgeonProgress", work.progress)("playerIn", playerIn)("helperSurgeon", helperSurgeon)(
        "surgeryCompleted", surgeryCompleted);
}
