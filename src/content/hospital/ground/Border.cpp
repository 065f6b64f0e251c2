#include "content/hospital/ground/Border.h"

#include <array>

#include "content/furniture/Outdoors.h"
#include "content/hospital/HospitalBuilder.h"
#include "engine/Physics.h"

using FloorPlan::Area, FloorPlan::kForecourt;

namespace {
constexpr float kOpening = 5.8f;  // half of what the hedge leaves free for visitors
constexpr float kFar = 1000;

// West of the hospital, beyond the bay for ambulances. The east is as the west.
std::array<Area, 6> Outside(float wingEnd) {
    return {{{-kFar, 0, -kFar, -23},        // the street
             {-kFar, -31.5f, -23, -18.8f},  // its pavement
             {-kFar, -47, -18.8f, kFar},    // the gardens
             {-47, -30, -8, kFar},
             {-30, -15, wingEnd + 1, kFar},
             {-15, 0, 47, kFar}}};
}

void AddPlants(SceneObject& outside) {
    constexpr float kHedge = 3.6f, kFlowers = 2.4f, kHeight = -0.1f;
    const float verge = kForecourt.south - 0.4f;
    for (float side : {-1.0f, 1.0f}) {
        for (float x = kOpening; x < kForecourt.east - kHedge; x += kHedge + kFlowers) {
            HospitalBuilder::AddModel(outside, "Hedge", Hedge(kHedge),
                                      {side * (x + kHedge / 2), kHeight, verge});
            HospitalBuilder::AddModel(outside, "Flowers", FlowerBed(kFlowers),
                                      {side * (x + kHedge + kFlowers / 2), kHeight, verge});
        }
        for (int post = 0; post < 5; post++)  // the pavement goes on, the player doesn't
            HospitalBuilder::AddModel(
                outside, "Bollard", Bollard(),
                {side * kForecourt.east, 0, kForecourt.south + 0.45f + 0.85f * float(post)});
        for (float x : {1.0f, 3.0f, 5.0f})
            HospitalBuilder::AddModel(outside, "Bollard", Bollard(), {side * x, 0, kForecourt.south + 0.1f});
    }
}

void AddPutBackZone(SceneObject& outside, const Area& area, float low, float high) {
    SceneObject& zone = SceneObject::Make("PutsPlayerBack", &outside, area.Center());
    zone.SetLayer(Layer::Reset);
    Collider::AddBox(zone, {area.Size().x, high - low, area.Size().y}, {0, (high + low) / 2, 0});
}
}  // namespace

void AddBorder(SceneObject& outside, const HospitalPlan& plan) {
    AddPlants(outside);
    for (float x : {kForecourt.west, kForecourt.east})
        HospitalBuilder::AddWall(outside, {x, 0, kForecourt.south}, {x, 0, kForecourt.north});
    SceneObject& kerb = SceneObject::Make("Kerb", &outside, {0, 0, kForecourt.south});
    Collider& wall = Collider::AddBox(kerb, {kForecourt.Size().x, 2, 0.2f}, {0, 1, 0});
    wall.isSolid = wall.letsWalkersPass = true;

    constexpr float kDeep = -10, kBelowFloor = -1, kHigh = 3;
    for (const Area& area : Outside(FloorPlan::SouthOf(plan.westRows + 1)))
        AddPutBackZone(outside, area, kDeep, kHigh);
    for (const Area& area : Outside(FloorPlan::SouthOf(plan.eastRows + 1)))
        AddPutBackZone(outside, {-area.east, -area.west, area.south, area.north}, kDeep, kHigh);
    AddPutBackZone(outside, {-kFar, kFar, -kFar, kFar}, kDeep, kBelowFloor);
}
