#include "content/hospital/pads/EndGateView.h"

#include "content/furniture/Emblems.h"
#include "engine/Physics.h"
#include "engine/Tween.h"
#include "engine/drawing/ModelView.h"
#include "services/particlePlayStopAnimator.h"

namespace {
constexpr float kWidth = 2.8f, kHeight = 1.4f;  // so low that it hides nobody who comes from the north
constexpr Vector3 kColumn{0.72f, kHeight, 0.72f};

Model SmallIsland() {
    Model island;
    island.Cylinder({0, 0, 0}, 0.78f, 0.14f, kWater, 0.06f, kPolished)
        .Cylinder({0, 0.12f, 0}, 0.6f, 0.18f, kCream, 0.08f);
    island.Cylinder({0, 0.22f, 0}, 0.48f, 0.14f, kLawn, 0.06f);
    island.Box({0.14f, 0.48f, 0.02f}, {0.44f, 0.42f, 0.34f}, kWhite, 0.05f)
        .Box({0.14f, 0.72f, 0.02f}, {0.52f, 0.1f, 0.42f}, kBlue, 0.04f);
    island.Add(HeartEmblem({kCoral, kWhite}),
               glm::scale(Placed({0.14f, 0.92f, -0.04f}, {30, 0, 0}), Vector3(0.5f)));
    Bar(island, {-0.26f, 0.28f, 0}, {-0.34f, 0.82f, 0}, 0.08f, kBark);
    for (int leaf = 0; leaf < 5; leaf++)
        island.Add(Model().Ball({0, 0, 0.15f}, {0.15f, 0.06f, 0.36f}, leaf % 2 ? kLeaf : kLeafLight, 0.03f),
                   Placed({-0.34f, 0.86f, 0}, {16, float(leaf) * 72, 0}));
    return island;
}

Model Arch() {
    Model arch;
    for (float side : {-1.0f, 1.0f}) {
        float x = side * (kWidth / 2 + 0.22f);
        arch.Box({x, 0.14f, 0}, {0.72f, 0.28f, 0.72f}, kNavy, 0.08f)
            .Box({x, kHeight / 2, 0}, {0.44f, kHeight - 0.3f, 0.44f}, kWhite, 0.1f);
        arch.Box({x, kHeight, 0}, {0.62f, 0.24f, 0.62f}, kGold, 0.08f, kPolished);
        arch.Ball({x, kHeight + 0.32f, 0}, Vector3(0.42f), Color::Hex(0xFFF0B0), 9, kNeon);
    }
    // The bow, in the colours of a swimming ring.
    constexpr int kPieces = 9;
    auto at = [](int i) {
        float angle = glm::pi<float>() * float(i) / kPieces;
        return Vector3(-std::cos(angle) * kWidth * 0.5f, kHeight - 0.1f + std::sin(angle) * 0.5f, 0);
    };
    for (int i = 0; i < kPieces; i++) Bar(arch, at(i), at(i + 1), 0.34f, i % 2 ? kWhite : kCoral, kShiny);
    return arch.Add(SmallIsland(), glm::scale(Placed({0, kHeight + 0.52f, 0}), Vector3(0.66f)));
}

// Hangs at x = 0 and reaches to +x.
Model Leaf() {
    constexpr float kLeaf = kWidth / 2 - 0.04f;
    Model leaf;
    leaf.Box({kLeaf / 2, 0.66f, 0}, {kLeaf, 1.12f, 0.12f}, kBlue, 0.06f);
    for (float y : {0.2f, 1.14f}) leaf.Box({kLeaf / 2, y, 0}, {kLeaf, 0.16f, 0.17f}, kNavy, 0.05f);
    Disc(leaf, {kLeaf / 2, 0.67f, 0}, 0.32f, 0.2f, kGold, kPolished);  // a porthole, seen from both sides
    return Disc(leaf, {kLeaf / 2, 0.67f, 0}, 0.24f, 0.24f, kGlass, {0.8f, 0.3f});
}

// Lies on the floor.
Model Basin() {
    Model basin;
    return basin.Cylinder({0, 0.02f, 0}, 1.3f, 0.05f, kGold, 0.02f, kPolished)
        .Cylinder({0, 0.035f, 0}, 1.16f, 0.05f, Color::Hex(0x4FB6EE), 0.02f, {0.3f, 0.35f});
}

Model Whirl() {
    Model whirl;
    constexpr int kArms = 3, kDrops = 9;
    for (int drop = 0; drop < kArms * kDrops; drop++) {
        float along = float(drop / kArms), away = 0.16f + along * 0.11f;
        float degrees = float(drop % kArms) * 120 + along * 21, angle = glm::radians(degrees);
        whirl.Add(
            Model().Box({}, {0.13f + away * 0.42f, 0.04f, 0.06f + away * 0.07f}, kWhite, 0.05f, {0, 0.5f}),
            Placed({std::sin(angle) * away, 0.075f, std::cos(angle) * away}, {0, degrees - 14, 0}));
    }
    return whirl;
}

const char* GateController() {
    static const ClipOperation play("Play", &particlePlayStopAnimator::Play),
        stop("Stop", &particlePlayStopAnimator::Stop);
    if (!AnimatorController::Find("EndGate"))
        AnimatorController::Add(
            {.name = "EndGate",
             .clips = {{"Closed", 1, false, "", {{0, "Stop"}}}, {"Open", 1, false, "", {{0, "Play"}}}},
             .rules = {{"open", 1, "Open", "Closed"}, {"open", 0, "Closed", "Open"}}});
    return "EndGate";
}

// Doors and water follow the animator, whose clips let the spray fly.
class EndGateMotion final : public Component {
public:
    Ref<SceneObject> leaves[2], whirl;

    void OnCreated() override {
        Object().Get<Animator>()->clipEntered.Add(this,
                                                  [this](const std::string& clip) { Show(clip == "Open"); });
    }

private:
    void Show(bool isOpen) {
        constexpr float kOpenDegrees = 104;
        for (int side : {0, 1}) {
            float shut = side ? 180.0f : 0, turn = side ? kOpenDegrees : -kOpenDegrees;
            LocalRotateTo(*leaves[side], FromEuler({0, shut + (isOpen ? turn : 0), 0}), 0.9)
                .With(Ease::OutBack);
        }
        ScaleTo(*whirl, isOpen ? 1 : 0, 0.6).With(Ease::OutBack);
    }
};
}  // namespace

SceneObject& AddEndGate(SceneObject& parent, Vector3 place) {
    SceneObject& gate = SceneObject::Make("EndGate", &parent, place);
    gate.Add<Animator>().SetController(GateController());
    auto& motion = gate.Add<EndGateMotion>();
    SceneObject& arch = SceneObject::Make("Arch", &gate);
    arch.Add<ModelView>(Arch());
    for (float side : {-1.0f, 1.0f})
        Collider::AddBox(arch, kColumn, {side * (kWidth / 2 + 0.22f), kColumn.y / 2, 0}).isSolid = true;
    SceneObject::Make("Basin", &gate).Add<ModelView>(Basin());
    for (int side : {0, 1}) {
        SceneObject& hinge = SceneObject::Make("Hinge", &gate, {(side ? 0.5f : -0.5f) * kWidth, 0, 0});
        hinge.SetLocalEuler({0, side ? 180.0f : 0, 0});
        hinge.Add<ModelView>(Leaf());
        motion.leaves[side] = hinge;
    }
    SceneObject& whirl = SceneObject::Make("Whirl", &gate);
    whirl.Add<ModelView>(Whirl());
    whirl.SetLocalScale(0.0f);
    LocalTurnBy(whirl, {0, 360, 0}, 5).With(Ease::Linear).Loops(kEndless);
    SceneObject& spray = SceneObject::Make("Spray", &gate, {0, 0.2f, 0});
    motion.whirl = whirl;
    gate.Add<particlePlayStopAnimator>().particle = Ref<Particles>(spray.Add<Particles>("sparkle"));
    return gate;
}
