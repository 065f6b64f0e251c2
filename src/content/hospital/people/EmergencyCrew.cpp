#include "content/hospital/people/EmergencyCrew.h"

#include <cmath>

#include "content/furniture/GhostCleaning.h"
#include "content/hospital/areas/ServiceFieldKit.h"
#include "content/hospital/people/StaffKit.h"
#include "core/behaviours/EasyRotate.h"
#include "emergency/EmergencyArea.h"
#include "emergency/EmergencyHelper.h"
#include "emergency/EmergencyHelperUpgrade.h"
#include "engine/Animator.h"
#include "engine/drawing/ModelView.h"
#include "people/Figure.h"
#include "people/looks/EmergencyLooks.h"

namespace {
const char* HelperController() {
    if (!AnimatorController::Find("EmergencyHelper"))
        AnimatorController::Add({
            .name = "EmergencyHelper",
            .clips = {{"Push"},
                      {"Push.Vacuum"},
                      {"Scrub"},
                      {.name = "Cheer", .seconds = 1.8, .loops = false, .next = "Push"}},
            .rules = {{"upgrade", 1, "Cheer"},
                      {"work", 1, "Push.Vacuum", "Push"},
                      {"work", 0, "Push", "Push.Vacuum"},
                      {"work1", 1, "Scrub", "Push"},
                      {"work1", 0, "Push", "Scrub"}},
        });
    return "EmergencyHelper";
}

const char* ValetController() {
    if (!AnimatorController::Find("Valet"))
        AnimatorController::Add({.name = "Valet",
                                 .clips = {{"Stand"}, {"Dance"}},
                                 .rules = {{"heal", 1, "Dance", "Stand"}, {"heal", 0, "Stand", "Dance"}}});
    return "Valet";
}

// A light in a hand. It points up and away from the body.
class HandLight final : public Drawable {
public:
    HandLight(Figure& figure, bool isLeft) : figure(figure), isLeft(isLeft) {}

    // Where nobody looks, nobody has to know where the hand is.
    void Draw(SceneRenderer&) override {
        if (!figure) return;
        FigurePlaces places = figure->Places();
        Vector3 hand((isLeft ? places.leftHand : places.rightHand)[3]);
        Vector3 shoulder = figure->Object().ToWorld({isLeft ? -0.2f : 0.2f, 0.78f, 0});
        Vector3 away = glm::normalize(Flat(hand - shoulder) + Vector3(0, 0.35f, 0));
        Object().SetPosition(hand);
        Object().SetRotation(LookAlong(away) * FromEuler({90, 0, 0}));
    }

private:
    Ref<Figure> figure;
    bool isLeft;
};

// The vacuum cleaner trembles while it eats, and what is in its glass whirls around.
class HungryTremble final : public Component {
public:
    Ref<Animator> animator;
    Ref<EasyRotate> swirl;

    void OnFrame() override {
        bool eats = animator && (animator->Flag("work") || animator->Flag("vacuum"));
        if (!eats && !swirl->IsOn()) return;
        swirl->SetOn(eats);
        float beat = 0.05f * std::sin(float(std::fmod(Clock::Get().GameSeconds(), 3600)) * 21);
        Object().SetLocalScale(eats ? Vector3(1 + beat, 1 - beat, 1) : Vector3(1));
    }
};
}  // namespace

VacuumParts AddGhostVacuum(SceneObject& figure, Color paint) {
    SceneObject& tool = SceneObject::Make("Vacuum", &figure, kVacuumPlace);
    SceneObject& body = SceneObject::Make("Body", &tool);
    body.Add<ModelView>(GhostVacuum(paint));
    SceneObject& glass = SceneObject::Make("Swirl", &body, kVacuumGlass);
    glass.Add<ModelView>(VacuumSwirl());
    auto& swirl = glass.Add<EasyRotate>();
    swirl.angle = 200;
    auto& tremble = body.Add<HungryTremble>();
    tremble.animator = figure.Get<Animator>();
    tremble.swirl = swirl;
    return {tool, SceneObject::Make("Mouth", &tool, kVacuumMouth)};
}

EmergencyHelper& AddEmergencyHelper(SceneObject& parent, const Post& post) {
    auto& nurse = AddPerson<EmergencyHelper>(parent, post, "EmergencyNurse");
    Dress(nurse, Looks::kEmergencyHelpers, 0);
    AddBurst(nurse);
    nurse.animator->SetController(HelperController());
    nurse.vacuumPointHelper = AddGhostVacuum(nurse.animator->Object(), Color::Hex(0x3DB8B0)).mouth;
    return nurse;
}

void SellEmergencyHelper(EmergencyArea& area, const SceneObject& post, PadBuilder& pads) {
    constexpr const char* kNurse = "EmergencyHelper1";
    EmergencyHelper& nurse = AddEmergencyHelper(area.Object(), {post.Position(), post.Euler().y});
    area.helper = nurse;
    pads.OpenWith(kNurse, nurse.Object());
    ServiceFieldKit::SellUpgrades<EmergencyHelperUpgrade>(pads, kNurse, nurse);
}

SceneObject& AddValet(SceneObject& parent, Vector3 place, float yaw) {
    SceneObject& valet = SceneObject::Make("Valet", &parent, place);
    valet.SetLocalEuler({0, yaw, 0});
    auto& figure = valet.Add<Figure>(Looks::kValet);
    valet.Add<Animator>().SetController(ValetController());
    for (bool isLeft : {true, false}) {
        SceneObject& light = SceneObject::Make("Light", &valet);
        light.Add<ModelView>(PeopleProps::ValetLight());
        light.Add<HandLight>(figure, isLeft);
    }
    return valet;
}
