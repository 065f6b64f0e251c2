#include "content/hospital/HospitalPlan.h"

#include <algorithm>

using namespace FloorPlan;

const SlotPlan* HospitalPlan::Find(SlotUse use, int number) const {
    for (const SlotPlan& slot : slots)
        if (slot.use == use && slot.number == number) return &slot;
    return nullptr;
}

bool HospitalPlan::ComesLater(std::string_view row) const {
    std::string_view kind = row.substr(0, row.find_first_of("0123456789"));
    return std::ranges::find(comesLater, kind) != comesLater.end();
}

std::string HospitalPlan::ZonePadIdOf(int stage) const {
    return "StarField" + std::to_string(firstZonePad + stage - 1);
}

int HospitalPlan::RowsOf(Wing wing) const {
    return wing == Wing::West ? westRows : wing == Wing::East ? eastRows : kMainRows;
}

// The next department of the wing begins there, or the garden.
float HospitalPlan::NorthEndOf(int stage) const {
    const StagePlan& own = stages[size_t(stage)];
    int end = RowsOf(own.wing) + 1;
    for (const StagePlan& other : stages)
        if (other.wing == own.wing && other.firstRow > own.firstRow) end = std::min(end, other.firstRow);
    return SouthOf(end);
}

Area HospitalPlan::CorridorOf(int stage) const {
    const StagePlan& own = stages[size_t(stage)];
    if (own.wing == Wing::North) return kNorthHall;
    const WingPlan& wing = PlanOf(own.wing);
    return {wing.west, wing.east, SouthOf(own.firstRow), NorthEndOf(stage)};
}

Area HospitalPlan::AreaOf(int stage) const {
    const StagePlan& own = stages[size_t(stage)];
    const WingPlan& wing = PlanOf(own.wing);
    float north = own.wing == Wing::North ? kNorthHall.north + kRoomSize.y : NorthEndOf(stage);
    return {wing.outerWest, wing.outerEast, SouthOf(own.firstRow), north};
}

GatePlan HospitalPlan::GateOf(int stage) const {
    const StagePlan& own = stages[size_t(stage)];
    // The north hall is entered from the main corridor.
    const WingPlan& way = PlanOf(own.wing == Wing::North ? Wing::Main : own.wing);
    return {stage, {(way.west + way.east) / 2, 0, SouthOf(own.firstRow)}, way.east - way.west};
}

Vector3 HospitalPlan::ZonePadOf(int stage) const {
    Vector3 gate = GateOf(stage).place;
    constexpr float kInHall = 1.2f, kInCorridor = 0.8f;
    return gate - Vector3(0, 0, gate.z == kHall.north ? kInHall : kInCorridor);
}

Vector3 HospitalPlan::CheckPointOf(int stage) const {
    Vector3 gate = GateOf(stage).place;
    constexpr float kBefore = -0.8f, kBehind = 1;
    bool isMouth = stage > 0 && gate.z == kHall.north;  // of a wing: people come round the corner
    return gate + Vector3(0, 0, isMouth ? kBefore : kBehind);
}

// Between the first two rows, where no room has its pad.
Vector3 HospitalPlan::StaffPad(int stage, float line) const {
    const StagePlan& own = stages[size_t(stage)];
    if (own.wing == Wing::North) return {line, 0, Slot::At("N1").pad.z};
    return {line, 0, SouthOf(own.firstRow + 1)};
}
Vector3 HospitalPlan::NursePadOf(int stage) const {
    return StaffPad(stage, PlanOf(stages[size_t(stage)].wing).nurseLine);
}
Vector3 HospitalPlan::DoctorPadOf(int stage) const {
    return StaffPad(stage, PlanOf(stages[size_t(stage)].wing).doctorLine);
}
