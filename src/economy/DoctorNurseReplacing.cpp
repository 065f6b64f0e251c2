#include "economy/DoctorNurseReplacing.h"

#include <cmath>

#include "economy/Ownership.h"
#include "mechanics/money/PaymentPoint.h"
#include "mechanics/staff/HelperBase.h"
#include "staff/FirstHelper.h"
#include "staff/FirstHelperUpgrade.h"
#include "staff/HelperUpgrade.h"

namespace {
void SwapPlaces(SceneObject& one, SceneObject& other) {
    SceneObject *parent = one.Parent(), *otherParent = other.Parent();
    Vector3 place = one.LocalPosition(), turn = one.LocalEuler();
    Vector3 otherPlace = other.LocalPosition(), otherTurn = other.LocalEuler();
    auto put = [](SceneObject& thing, SceneObject* below, Vector3 at, Vector3 turned) {
        thing.SetParent(below, false);
        thing.SetLocalPosition(at);
        thing.SetLocalEuler(turned);
    };
    put(one, otherParent, otherPlace, otherTurn);
    put(other, parent, place, turn);
}

int RoundedToHundreds(int price) { return int(std::nearbyint(double(price) / 100)) * 100; }
}  // namespace

void DoctorNurseReplacing::OnStarted() {
    for (const Stage& stage : stageHelperList) {
        SwapPads(stage);
        SwapUpgrades(stage);
    }
}

void DoctorNurseReplacing::SwapPads(const Stage& stage) {
    stage.nurseOwnership->_Type = Ownership::Type::Doctor;
    stage.doctorOwnership->_Type = Ownership::Type::Helper;
    stage.nurseOwnership->point->nameString = "DOCTOR";
    stage.doctorOwnership->point->nameString = "NURSE";
    SwapPlaces(*stage.nurseVisual, *stage.doctorVisual);
    if (stage.firstHelperNurse && stage.firstHelperDoctor)
        std::swap(stage.firstHelperNurse->helper, stage.firstHelperDoctor->helper);
}

void DoctorNurseReplacing::SwapUpgrades(const Stage& stage) {
    const auto &nurses = stage.nurseUpgrades, &doctors = stage.doctorUpgrades;
    Ref<HelperBase> nurse = nurses[0]->helperForUpgrade, doctor = doctors[0]->helperForUpgrade;
    for (auto& point : nurses) point->helperForUpgrade = doctor;
    for (auto& point : doctors) point->helperForUpgrade = nurse;

    // The third one stays the nurse's, and comes last.
    HelperUpgrade& last = *nurses[2];
    last.helperForUpgrade = nurse;
    last.Object().SetParent(doctors[0]->Object().Parent(), false);
    last.Object().SetLocalPosition(doctors[0]->Object().LocalPosition());
    last.reqForUnlock = doctors[1];
    doctors[1]->SetPrice(RoundedToHundreds((last.totalPrice + doctors[0]->totalPrice) / 2));

    auto* tour = nurses[0]->Object().Get<FirstHelperUpgrade>();
    auto* otherTour = doctors[0]->Object().Get<FirstHelperUpgrade>();
    if (tour && otherTour) std::swap(tour->unlocks[0], otherTour->unlocks[0]);
}
