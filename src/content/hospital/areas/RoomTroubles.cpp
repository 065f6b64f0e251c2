#include "content/hospital/areas/RoomTroubles.h"

#include <algorithm>

#include "content/furniture/RoomSets.h"
#include "content/hospital/HospitalBuilder.h"
#include "content/hospital/areas/RoomFurnisher.h"
#include "core/behaviours/EasyRotate.h"
#include "engine/Animator.h"
#include "engine/drawing/ModelView.h"
#include "engine/drawing/Particles.h"
#include "rooms/Room.h"
#include "rooms/props/EasyScale.h"

namespace {

void AddSteam(RoomObject& thing, float) {
    constexpr Vector3 kPot{-0.1f, 0.85f, 0.08f};
    thing.CleanParticle = SceneObject::Make("Steam", &thing.Object(), kPot).Add<Particles>("tea");
}

void WiltLate(RoomObject& thing, float) {
    thing.canDelay = true;
    thing.delayValue = 0.8f;
}

void AddFootsteps(RoomObject& thing, float towardsMiddle) {
    Model steps;
    for (int step = 0; step < 4; step++)
        steps.Cylinder(
            {towardsMiddle * (0.2f + 0.26f * float(step)), 0.02f, -0.62f - 0.13f * float(step % 2)}, 0.08f,
            0.015f, kWater, 0.007f, {0.7f, 0, 1.4f});
    ModelView& view = AddDirt(thing.Object(), std::move(steps));
    view.SetOn(true);
    view.Object().Hide();
    thing.passiveBlendShapes = {view};
}

void AddFan(RoomObject& thing, float) {
    constexpr Vector3 kHub{0.2f, 1.12f, 0.12f};
    Model stand, blades;
    stand.Cylinder({kHub.x, 0.9f, kHub.z}, 0.03f, 0.4f, kSteel, 0.015f);
    for (float degrees : {0.0f, 120.0f, 240.0f})
        blades.Add(Model().Ball({0, 0.13f, 0}, {0.14f, 0.24f, 0.04f}, kYellow, 0.02f),
                   Placed({}, {0, 0, degrees}));
    blades.Ball({0, 0, -0.02f}, Vector3(0.09f), kCoral);
    HospitalBuilder::AddModel(thing.Object(), "FanStand", std::move(stand));
    // It looks up a little, as signs do.
    SceneObject& head = SceneObject::Make("FanHead", &thing.Object(), kHub - Vector3(0, 0, 0.06f));
    head.SetLocalRotation(glm::quat_cast(Tilted({})));
    auto& fan = HospitalBuilder::AddModel(head, "Fan", std::move(blades)).Add<EasyRotate>();
    fan.axis = {0, 0, 1};
    fan.angle = 300;
    thing.easyRotate = fan;
}

constexpr struct {
    const char* thing;
    void (*add)(RoomObject& thing, float towardsMiddle);
} kTroubles[] = {
    {"TeaTable", AddSteam}, {"FlowerStand", WiltLate}, {"Washbasin", AddFootsteps}, {"MedicineCart", AddFan}};

}  // namespace

void AddTroubles(RoomObject& thing, const RoomPiece& piece) {
    for (const auto& trouble : kTroubles)
        if (piece.name == trouble.thing) trouble.add(thing, piece.position.x > 0 ? -1.0f : 1.0f);
}

bool BreaksDown(int roomKind) {
    constexpr int kKinds[] = {Room::PandemicRoom, Room::PhysicalTherapyRoom, Room::HairRoom,
                              Room::MassageRoom};
    return std::ranges::find(kKinds, roomKind) != std::end(kKinds);
}

RoomObject& LetBreakDown(SceneObject& machine, RoomObject& repairedWith) {
    float top = machine.Get<ModelView>()->Extent().high.y - machine.Position().y;
    SceneObject& object = SceneObject::Make("Breakdown", &machine);
    auto& trouble = object.Add<RoomObject>();
    trouble.extra = trouble.inactiveRadialfill = true;
    trouble.withAnimator = machine.Get<Animator>();
    trouble.machineBrokeParticleSystem =
        SceneObject::Make("Fumes", &object, {0, top, 0}).Add<Particles>("fumes");
    SceneObject& lamp = HospitalBuilder::AddModel(
        object, "Alarm", Model().Ball({0, 0, 0}, Vector3(0.22f), kRed, 9, kLit), {0, top + 0.08f, 0});
    lamp.Add<EasyScale>().ScalePercentage = 25;
    lamp.Hide();
    trouble.machineBrokeParticle = lamp;
    repairedWith.extraClear = {trouble};
    return trouble;
}
