#include "content/hospital/pads/Showcases.h"

#include "content/furniture/Outdoors.h"
#include "content/hospital/FloorPlan.h"
#include "economy/LevelInfo.h"
#include "economy/OwnershipCamera.h"
#include "economy/ScaleUpOnEnable.h"
#include "engine/Physics.h"
#include "engine/World.h"
#include "engine/drawing/Particles.h"
#include "guidance/CameraChanger.h"
#include "mechanics/money/OwnershipBase.h"
#include "mechanics/progress/ProgressBase.h"
#include "mechanics/staff/ReceptionistWelcome.h"
#include "services/database/DatabaseController.h"

using Quillon::Extensions::Database::DatabaseController;

namespace {
// Before a gate whose zone isn't for sale yet: tells the level that it waits for.
SceneObject& AddLevelSign(SceneObject& root, int level, Vector3 place, ProgressBase& progress) {
    SceneObject& sign = SceneObject::Make("LevelSign", &root);
    sign.SetPosition(place);
    Collider::AddBox(sign, {4, 1, 1.6f});
    auto& info = sign.Add<LevelInfo>();
    info.level = std::to_string(level + 1);  // players count from one
    if (size_t(level) < progress.levelUnlocks.size())
        progress.levelUnlocks[size_t(level)].lockObjects.push_back(sign);
    return sign;
}

Model Balloons(Color accent) {
    Model bunch;
    const Color colors[] = {accent, kYellow, kWhite};
    const Vector3 places[] = {{0, 1.85f, 0}, {-0.26f, 1.52f, -0.08f}, {0.25f, 1.46f, 0.05f}};
    for (size_t i = 0; i < std::size(places); i++) {
        float height = places[i].y;
        bunch.Cylinder({places[i].x * 0.5f, height / 2, places[i].z * 0.5f}, 0.012f, height, kSteel);
        bunch.Ball(places[i], {0.36f, 0.44f, 0.36f}, colors[i], 9, kShiny);
    }
    return bunch.Box({0, 0.06f, 0}, {0.24f, 0.12f, 0.24f}, accent, 0.04f);
}

// Cones stand before a closed gate. Once it is open, balloons float beside it.
void DressGate(OwnershipBase& zone, SceneObject& root, Vector3 place, Color accent) {
    constexpr float kBesidePad = 2, kBesideGate = 2.2f;
    zone.time = 2.5f;
    for (float side : {-1.0f, 1.0f}) {
        zone.CloseVisuals.push_back(HospitalBuilder::AddModel(root, "Cone", TrafficCone(),
                                                              place + Vector3(side * kBesidePad, 0, 0.5f)));
        SceneObject& balloons = HospitalBuilder::AddModel(root, "Balloons", Balloons(accent),
                                                          place + Vector3(side * kBesideGate, 0, 1.2f));
        balloons.Add<ScaleUpOnEnable>();
        balloons.Hide();
        zone.afterTimeObjects.push_back(balloons);
    }
}

void ShowWhenBought(OwnershipBase& pad, SceneObject& place) {
    auto& camera = pad.Object().Add<OwnershipCamera>();
    camera.roomOwnership = pad;
    camera.point = place;
    camera.unlockDatas = GoalsBeyond(pad, 0);
}

void WelcomeReceptionist(const HospitalParts& parts, OwnershipBase& pad) {
    ReceptionistWelcome& welcome = parts.addDeskWelcome(pad.Object());
    welcome.receptionistOwnership = pad;
    for (auto& thing : pad.OpenVisuals)
        if (!thing->Get<PayStation>()) welcome.receptionGameObject.push_back(thing);
    if (welcome.receptionGameObject.empty()) return;
    SceneObject& burst = SceneObject::Make("Welcome", welcome.receptionGameObject[0].Get(), {0, 1, 0});
    welcome.receptionParticle = burst.Add<Particles>("glitter");
}

// The crowd at the reception is better seen from farther away.
void AddWideViews() {
    constexpr float kFartherAway = 2.4f;
    for (const FloorPlan::Area& hall : {FloorPlan::kHall, FloorPlan::kNorthHall}) {
        SceneObject& view = SceneObject::Make("WideView", nullptr, hall.Center());
        Collider::AddBox(view, {hall.Size().x, 2, hall.Size().y});
        view.Add<CameraChanger>().distance = kFartherAway;
    }
}
}  // namespace

void AddShowcases(HospitalBuilder& builder, const PadBuilder& pads) {
    AddWideViews();
    if (auto* pad = dynamic_cast<OwnershipBase*>(pads.Find("Receptionist1")))
        WelcomeReceptionist(builder.plan.parts, *pad);
    auto* progress = World::Get().FindFirst<ProgressBase>(true);
    for (int stage = 1; stage < int(builder.plan.stages.size()); stage++) {
        SceneObject& root = builder.StageRoot(stage);
        Vector3 place = builder.plan.ZonePadOf(stage);
        std::string id = builder.plan.ZonePadIdOf(stage);
        SceneObject& sign = AddLevelSign(
            root, DatabaseController::GetInt(builder.plan.priceTable, id, "level"), place, *progress);
        auto* zone = dynamic_cast<OwnershipBase*>(pads.Find(id));
        if (!zone) continue;
        zone->BugCloseObject = sign;  // a gate that is for sale needs no level any more
        DressGate(*zone, root, place,
                  builder.plan.parts.schemeOf(builder.plan.stages[size_t(stage)].kind).accent);
        // Beyond the gate, where the first new pads stand.
        SceneObject& beyond = SceneObject::Make("Beyond", &root);
        beyond.SetPosition(place + Vector3(0, 0, 5));
        ShowWhenBought(*zone, beyond);
    }
}
