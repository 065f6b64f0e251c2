#include "content/hospital/Showcases.h"

#include "core/ProgressManager.h"
#include "economy/LevelInfo.h"
#include "economy/Ownership.h"
#include "economy/OwnershipCamera.h"
#include "engine/Physics.h"
#include "engine/World.h"

namespace {
// Before a gate whose zone isn't for sale yet: tells the level that it waits for.
void AddLevelSign(SceneObject& root, const StagePads& places, ProgressManager& progress) {
    SceneObject& sign = SceneObject::Make("LevelSign", &root);
    sign.SetPosition(places.zone);
    Collider::AddBox(sign, {4, 1, 1.6f});
    auto& info = sign.Add<LevelInfo>();
    info.level = std::to_string(places.stage + 1);  // players count from one
    size_t level = size_t(places.stage);
    if (level < progress.levelUnlocks.size()) progress.levelUnlocks[level].lockObjects.push_back(sign);
}

void ShowWhenBought(Ownership& pad, SceneObject& place) {
    auto& camera = pad.Object().Add<OwnershipCamera>();
    camera.roomOwnership = pad;
    camera.point = place;
}
}  // namespace

void AddShowcases(HospitalBuilder& builder, const PadBuilder& pads, std::span<const StagePads> stages) {
    auto* progress = World::Get().FindFirst<ProgressManager>(true);
    for (const StagePads& places : stages) {
        if (places.stage == 0 || !progress) continue;
        SceneObject& root = builder.StageRoot(places.stage);
        AddLevelSign(root, places, *progress);
        auto* zone = dynamic_cast<Ownership*>(pads.Find("StarField" + std::to_string(places.stage + 1)));
        if (!zone) continue;
        // Beyond the gate, where the first new pads stand.
        SceneObject& beyond = SceneObject::Make("Beyond", &root);
        beyond.SetPosition(places.zone + Vector3(0, 0, 5));
        ShowWhenBought(*zone, beyond);
    }
}
