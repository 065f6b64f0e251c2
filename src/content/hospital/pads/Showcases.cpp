#include "content/hospital/pads/Showcases.h"

#include "content/hospital/FloorPlan.h"
#include "economy/LevelInfo.h"
#include "economy/OwnershipCamera.h"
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
void AddLevelSign(SceneObject& root, int level, Vector3 place, ProgressBase& progress) {
    SceneObject& sign = SceneObject::Make("LevelSign", &root);
    sign.SetPosition(place);
    Collider::AddBox(sign, {4, 1, 1.6f});
    auto& info = sign.Add<LevelInfo>();
    info.level = std::to_string(level + 1);  // players count from one
    if (size_t(level) < progress.levelUnlocks.size())
        progress.levelUnlocks[size_t(level)].lockObjects.push_back(sign);
}

void ShowWhenBought(OwnershipBase& pad, SceneObject& place) {
    auto& camera = pad.Object().Add<OwnershipCamera>();
    camera.roomOwnership = pad;
    camera.point = place;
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
        AddLevelSign(root, DatabaseController::GetInt(builder.plan.priceTable, id, "level"), place,
                     *progress);
        auto* zone = dynamic_cast<OwnershipBase*>(pads.Find(id));
        if (!zone) continue;
        // Beyond the gate, where the first new pads stand.
        SceneObject& beyond = SceneObject::Make("Beyond", &root);
        beyond.SetPosition(place + Vector3(0, 0, 5));
        ShowWhenBought(*zone, beyond);
    }
}
