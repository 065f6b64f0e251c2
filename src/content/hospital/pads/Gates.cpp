#include "content/hospital/pads/Gates.h"

#include "content/furniture/BeautyAreaParts.h"
#include "content/furniture/Building.h"
#include "content/hospital/HospitalBuilder.h"
#include "content/hospital/ground/Doors.h"
#include "core/behaviours/ShineMaterialAnimation.h"
#include "economy/HospitalDoor.h"
#include "engine/Animator.h"
#include "engine/Physics.h"
#include "engine/drawing/Particles.h"

namespace {
constexpr float kPostInset = 0.3f;

void AddLock(SceneObject& parent, Vector3 place, HospitalDoor& door) {
    SceneObject& lock = HospitalBuilder::AddModel(parent, "Lock", PadlockBody(), place);
    auto& shine = lock.Add<ShineMaterialAnimation>();
    shine.renderer = lock.Get<ModelView>();
    shine.material = kLockGold;
    door.DoorLockParent = lock;
    door.DoorUnlockPartTransform =
        HospitalBuilder::AddModel(lock, "Shackle", PadlockShackle(), {0, 0.36f, 0});
}

void AddBooms(SceneObject& gate, float half, HospitalDoor& door) {
    constexpr float kHeight = 0.95f;
    for (float side : {-1.0f, 1.0f}) {
        HospitalBuilder::AddModel(gate, "Post", GatePost(kBlue), {side * half, 0, 0});
        // A door turns around its y axis, a boom around what points south.
        SceneObject& axle = SceneObject::Make("Axle", &gate, {side * half, kHeight, 0});
        axle.SetLocalEuler({90, 0, 0});
        door.gates.push_back(HospitalBuilder::AddModel(axle, "Boom", GateBoom(-side * half)));
    }
    Vector3 middle{0, kHeight - 0.08f, -0.24f};
    door.LockDissapearVFX = SceneObject::Make("Puff", &gate, middle).Add<Particles>("smoke");
    AddLock(gate, middle, door);
}

const char* GlassGateController() {
    if (!AnimatorController::Find("GlassGate"))
        AnimatorController::Add(
            {.name = "GlassGate", .clips = {{"Shut"}, {"Open"}}, .rules = {{"openDoor", 1, "Open"}}});
    return "GlassGate";
}

void AddGlassLeaves(SceneObject& gate, float half, HospitalDoor& door) {
    constexpr float kOpenDegrees = 80, kLockHeight = 0.62f;
    Animator& animator = gate.Add<Animator>();
    animator.SetController(GlassGateController());
    door.gatesBeauty = {animator};
    for (float side : {-1.0f, 1.0f}) {
        HospitalBuilder::AddModel(gate, "Post", FlowerPost(), {side * half, 0, 0});
        SceneObject& leaf =
            HospitalBuilder::AddModel(gate, "Leaf", GlassGateLeaf(half, kBeautyScheme), {side * half, 0, 0});
        leaf.SetLocalEuler({0, side > 0 ? 180.0f : 0, 0});
        SwingWith(leaf, animator, side * kOpenDegrees);
        // It hangs on one leaf and swings along.
        if (side < 0) AddLock(leaf, {half, kLockHeight, -0.2f}, door);
    }
}
}  // namespace

void AddGate(SceneObject& stage, const GatePlan& plan, GateLook look) {
    SceneObject& gate = SceneObject::Make("Gate", &stage, plan.place);
    auto& door = SceneObject::Make("Door", &stage).Add<HospitalDoor>();
    Collider& barrier = Collider::AddBox(gate, {plan.width, 1.4f, 0.4f}, {0, 0.7f, 0});
    barrier.isSolid = true;
    door.colliders = {barrier};
    float half = plan.width / 2 - kPostInset;
    look == GateLook::Glass ? AddGlassLeaves(gate, half, door) : AddBooms(gate, half, door);
    // An open gate would stand before the sign of the first room. A lock goes its own way.
    for (SceneObject* part : gate.Children())
        if (part != door.DoorLockParent) door.DisableObjectAfterDoorOpen.push_back(*part);
    SceneObject& burst = SceneObject::Make("Confetti", &stage, plan.place + Vector3(0, 1, 0));
    door.confetties = {burst.Add<Particles>("confetti")};
}
