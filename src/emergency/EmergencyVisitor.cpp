#include "emergency/EmergencyVisitor.h"

#include <algorithm>

#include "emergency/EmergencyArea.h"
#include "emergency/EmergencyBed.h"
#include "emergency/EmergencyHelper.h"
#include "emergency/EmergencyLights.h"
#include "engine/Parts.h"
#include "engine/Physics.h"
#include "floor/PlayerStorageManage.h"
#include "mechanics/progress/GuideSteps.h"
#include "mechanics/screen/CameraDirector.h"

void EmergencyVisitor::OnZoneEnter(Collider& other) {
    auto* area = EmergencyArea::Instance();
    if (other.Layer() == Layer::Player && area) area->PlayerCame();
}

// Something else may have covered the board.
void EmergencyVisitor::OnZoneStay(Collider& other) {
    auto* area = EmergencyArea::Instance();
    if (other.Layer() == Layer::Player && area) area->ShowBoard();
}

void EmergencyVisitor::OnZoneLeave(Collider& other) {
    auto* area = EmergencyArea::Instance();
    if (other.Layer() != Layer::Player || !area) return;
    area->PlayerLeft();
    CheckAndShowDirtyBeds();
    if (!area->waveActive() && area->IsAllBedsClear() && area->lights) area->lights->DarkMode(true);
    if (auto* hands = PlayerStorageManage::Instance()) hands->RemoveDyeIfExist();
}

// Once for a used bed, and once for what a death has left. The nurse sees to them by herself.
void EmergencyVisitor::CheckAndShowDirtyBeds() {
    constexpr Vector3 kOverBed{0, 7, -9};
    auto* area = EmergencyArea::Instance();
    if (area->helper && area->helper->Object().IsShown()) return;
    auto found = std::ranges::find_if(area->bedList, [](const auto& bed) { return bed && bed->dirtyBed; });
    if (found == area->bedList.end()) return;
    const EmergencyBed& bed = **found;
    if (FirstTime(bed.patientDied ? "E.R-FirstDiedCamera" : "E.R-FirstCleanCamera"))
        Hospital().Camera().ShowPoint({.target = bed.Object(), .gap = kOverBed, .duration = 1.75f});
}
