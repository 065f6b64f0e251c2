#include "content/hospital/people/PatientTemplate.h"

#include "content/patients/PatientRecords.h"
#include "core/behaviours/ExitState.h"
#include "core/behaviours/PregnatAnimation.h"
#include "engine/Animator.h"
#include "engine/NavAgent.h"
#include "engine/Physics.h"
#include "engine/drawing/ModelView.h"
#include "engine/drawing/Particles.h"
#include "floor/PatientAnimatonsTrigger.h"
#include "mechanics/progress/RunningHospital.h"
#include "people/Figure.h"
#include "people/HeldThing.h"
#include "people/Looks.h"
#include "people/Palette.h"
#include "people/PeopleProps.h"
#include "people/PersonController.h"
#include "people/PlayerIK.h"
#include "people/RollingWheel.h"
#include "rooms/RoomDoor.h"
#include "staff/NurseIK.h"

// ---- What belongs to a patient and is mostly hidden

namespace {
Model BabyBundle() {
    Model baby;
    baby.Ball({0, 0, -0.03f}, {0.27f, 0.23f, 0.42f}, People::kMint, 0.11f);
    baby.Ball({0, 0.04f, 0.19f}, {0.26f, 0.24f, 0.24f}, People::kFair);
    baby.Ball({0, 0.12f, 0.29f}, {0.10f, 0.08f, 0.08f}, People::kChestnut);
    for (float side : {-0.055f, 0.055f})
        baby.Ball({side, 0.155f, 0.17f}, {0.035f, 0.02f, 0.05f}, People::kInk);
    return baby;
}

Model Gravestone() {
    Model stone;
    stone.Box({0, 0.30f, 0}, {0.44f, 0.60f, 0.14f}, 0xB9C3D9_rgb, 0.06f);
    stone.Ball({0, 0.58f, 0}, {0.44f, 0.34f, 0.14f}, 0xB9C3D9_rgb, 0.07f);
    stone.Box({0, 0.44f, -0.07f}, {0.05f, 0.24f, 0.03f}, People::kSlate, 0.01f);
    return stone.Box({0, 0.48f, -0.07f}, {0.16f, 0.05f, 0.03f}, People::kSlate, 0.01f);
}

Model Candles() {
    Model candles;
    for (int i = 0; i < 5; i++) {
        float angle = glm::two_pi<float>() * float(i) / 5;
        Vector3 place(0.95f * std::sin(angle), 0, 1.35f * std::cos(angle));
        candles.Cylinder(place + Vector3(0, 0.10f, 0), 0.05f, 0.20f, People::kCream, 0.02f);
        candles.Ball(place + Vector3(0, 0.24f, 0), {0.05f, 0.10f, 0.05f}, People::kOrange, 9, {1});
    }
    return candles;
}

Model Pipe() {
    Model pipe;
    pipe.Cylinder({0, 0, 0}, 0.03f, 0.22f, People::kWhite, 0.01f);
    return pipe.Cylinder({0, 0.12f, 0}, 0.05f, 0.04f, People::kTeal, 0.01f);
}

Model Capsule() {
    Model pill;
    pill.Ball({-0.07f, 0, 0}, {0.2f, 0.14f, 0.14f}, People::kRed, 0.07f);
    return pill.Ball({0.07f, 0, 0}, {0.2f, 0.14f, 0.14f}, People::kWhite, 0.07f);
}

Model Balloon(float size) {
    Model balloon;
    balloon.Ball({0, size / 2, 0}, Vector3(0.9f, 1, 0.9f) * size, People::kCoral);
    return balloon.Ball({0, 0, 0}, Vector3(0.05f), People::kRed, 0.01f);
}

Model Serum() {
    Model stand;
    stand.Cylinder({0, 0.75f, 0}, 0.025f, 1.5f, People::kSlate, 0.01f)
        .Cylinder({0, 0.03f, 0}, 0.16f, 0.05f, People::kSlate);
    return stand.Box({0, 1.42f, -0.05f}, {0.2f, 0.3f, 0.09f}, People::kTeal, 0.04f);
}

Model Rope() {
    Model rope;
    return rope.Cylinder({0, -0.22f, 0}, 0.008f, 0.4f, People::kSlate, 0);
}

using Prop = std::shared_ptr<const Model>;
Prop Share(Model model) { return std::make_shared<const Model>(std::move(model)); }

SceneObject& AddProp(SceneObject& parent, const char* name, const Prop& model, Vector3 place = {}) {
    SceneObject& object = SceneObject::Make(name, &parent, place);
    object.Add<ModelView>(model);
    object.Hide();
    return object;
}

Particles& AddEffect(SceneObject& parent, const char* name, const char* style, Vector3 place) {
    return SceneObject::Make(name, &parent, place).Add<Particles>(style);
}

void AddWheels(SceneObject& object, Patient& patient) {
    static const Prop stretcher = Share(PeopleProps::Stretcher()), lid = Share(PeopleProps::StretcherLid()),
                      wheelchair = Share(PeopleProps::Wheelchair()),
                      wheel = Share(PeopleProps::WheelchairWheel()), serum = Share(Serum());
    patient.wheelChair = AddProp(object, "WheelChair", wheelchair);
    for (Vector3 place : PeopleProps::kWheelPlaces) {
        SceneObject& rolling = SceneObject::Make("Wheel", patient.wheelChair.Get(), place);
        rolling.Add<ModelView>(wheel);
        rolling.Add<RollingWheel>(PeopleProps::kWheelRadius);
    }
    patient.Scretcher = AddProp(object, "Scretcher", stretcher);
    patient.Scretcher->SetLayer(Layer::Disinfection);
    Collider::AddCapsule(*patient.Scretcher, 0.3f, 1).isBody = true;
    patient.ScretcherLid = AddProp(*patient.Scretcher, "Lid", lid, {-0.42f, 0.6f, -0.4f});
    patient.ScretcherLid->Get<ModelView>()->tint.a = 0.26f;
    SceneObject& nurse = SceneObject::Make("Nurse", patient.Scretcher.Get(), {0, 0, -1.42f});
    nurse.Add<Figure>(Looks::kAmbulanceNurse);
    nurse.Add<Animator>().SetController(PusherController());
    auto& hands = nurse.Add<NurseIK>();
    hands.leftHandObj = SceneObject::Make("LeftGrip", patient.Scretcher.Get(), {-0.2f, 0.76f, -0.98f});
    hands.rightHandObj = SceneObject::Make("RightGrip", patient.Scretcher.Get(), {0.2f, 0.76f, -0.98f});
    patient.stretcherNurse = nurse;
    SceneObject& helper = SceneObject::Make("SecondHelper", &object, {0.95f, 0, -0.1f});
    helper.Add<Figure>(Looks::kAmbulanceNurse);
    helper.Hide();
    AddProp(helper, "Serum", serum, {0.34f, 0, 0.1f});
    patient.secondHelper = helper;
}

void AddEffects(SceneObject& object, Patient& patient) {
    static const Prop baby = Share(BabyBundle()), stone = Share(Gravestone());
    patient.hearthParticle = AddEffect(object, "Hearts", "hearts", {0, 1.4f, 0});
    patient.cryParticle = AddEffect(object, "Tears", "drops", {0, 1.4f, 0});
    patient.smokeExplosion = AddEffect(object, "Smoke", "smoke", {0, 0.8f, 0});
    patient.sweatingVfx = AddEffect(object, "Sweat", "sweat", {0, 1.2f, -0.3f});

    SceneObject& newborn = SceneObject::Make("Baby", &object);
    // On her chest, with its head up.
    AddProp(newborn, "Newborn", baby, Patient::kChest).SetLocalEuler({0, 180, 0});
    AddProp(newborn, "InArms", baby, Figure::kCarriedPlace);
    newborn.Hide();
    patient.baby = newborn;

    SceneObject& ghost = SceneObject::Make("Ghost", &object);
    Figure& spirit = ghost.Add<Figure>(FigureLook{.skin = People::kWhite,
                                                  .hair = FigureLook::Hair::Bald,
                                                  .top = FigureLook::Top::Robe,
                                                  .topColor = People::kWhite});
    spirit.tint.a = 0.55f;
    ghost.Hide();
    patient.ghost = ghost;
    patient.headstone = AddProp(object, "Headstone", stone);
}

// While they wait, women who expect a child have a bite now and then.
void AddSnack(SceneObject& body, const Patient& patient) {
    static const Prop bun = Share(Model()
                                      .Ball({0, 0.03f, 0}, {0.17f, 0.13f, 0.17f}, People::kOrange, 0.05f)
                                      .Ball({0, 0.07f, 0}, {0.13f, 0.08f, 0.13f}, People::kCream, 0.04f));
    auto& snack = body.Add<PregnatAnimation>();
    snack.eatParticle = AddEffect(body, "Crumbs", "crumbs", {0.05f, 0.95f, 0.35f});
    SceneObject& food = AddProp(body, "Bun", bun);
    food.Add<HeldThing>().figure = patient.figure;
    snack.food = food;
    auto& appetite = body.Add<ExitState>();
    appetite.state = "Stand";
    appetite.m_StateNames = {"Stand", "Eat"};
    appetite.animationWeight = {2, 1};
    appetite.SetOn(false);
}

void AddTreatmentProps(SceneObject& body, Patient& patient) {
    static const Prop candles = Share(Candles()), pipe = Share(Pipe()), rope = Share(Rope()),
                      balloon = Share(Balloon(0.42f)), medicine = Share(Capsule());
    auto& trigger = body.Add<PatientAnimatonsTrigger>();
    trigger.figure = patient.figure;
    trigger.Scretcher = patient.Scretcher;
    trigger.PsychiatrySweatVFX = patient.sweatingVfx;
    trigger.vomitParticle = patient.cryParticle;
    // Not the healing effect: that one says that somebody is at work.
    trigger.meditationVFX = trigger.baloonVFX = trigger.glowParticle =
        AddEffect(body, "Glow", "glitter", {0, 0.8f, 0});
    SceneObject& ring = AddProp(body, "Candles", candles);
    ring.SetLocalScale(0);
    trigger.candlesPsychiatry = {ring};

    // Beside the mouth of somebody who lies.
    constexpr Vector3 kMouth{0.06f, 1.02f, -0.40f};
    trigger.pipe = AddProp(body, "Pipe", pipe, kMouth);
    trigger.baloonDefaultPos = kMouth + Vector3(0, 0.14f, 0);
    SceneObject& object = AddProp(body, "Balloon", balloon, trigger.baloonDefaultPos);
    trigger.baloon = object.Get<ModelView>();
    trigger.baloon->AddBlendShape(Balloon(0.09f));
    trigger.baloon->SetBlendShape(0, 100);
    trigger.baloonRope = AddProp(object, "Rope", rope);
    patient.patientAnimationTrigger = trigger;
    patient.medicine = AddProp(body, "Medicine", medicine, Vector3(0, 1.08f, -0.2f));
}
}  // namespace

void MakePerson(SceneObject& object, PatientBase& patient) {
    RoomDoor::OpenFor(object);
    object.Add<NavAgent>().SetOn(false);
    SceneObject& body = SceneObject::Make("Body", &object);
    patient.figure = body.Add<Figure>();
    patient.animator = AddPersonAnimator(body);
    patient.rHand = SceneObject::Make("RightHand", &body, {0.28f, 0.72f, 0.12f});
    patient.lHand = SceneObject::Make("LeftHand", &body, {-0.28f, 0.72f, 0.12f});
    patient.healParticle = AddEffect(object, "HealEffect", "sparkle", {0, 0.8f, 0});
}

SceneObject& MakePatient() {
    SceneObject& object = SceneObject::Make("Patient");
    object.Hide();  // until somebody is really there
    auto& patient = object.Add<Patient>();
    patient.recordsOf = PatientRecords;
    MakePerson(object, patient);
    SceneObject& body = patient.figure->Object();
    patient._playerIK = body.Add<PlayerIK>();
    patient._playerIK->SetOn(false);
    AddWheels(object, patient);
    AddEffects(object, patient);
    AddTreatmentProps(body, patient);
    AddSnack(body, patient);
    return object;
}

SceneObject& MakeDestinationFlag() {
    constexpr float kRadius = 0.15f;  // small, or they would arrive through a wall
    SceneObject& flag = SceneObject::Make("DestinationFlag");
    flag.SetLayer(Layer::Destination);
    Collider::AddSphere(flag, kRadius);
    return flag;
}
