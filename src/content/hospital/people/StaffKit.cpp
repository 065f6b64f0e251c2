#include "content/hospital/people/StaffKit.h"

#include "content/hospital/HospitalBuilder.h"
#include "engine/Animator.h"
#include "engine/NavAgent.h"
#include "engine/World.h"
#include "engine/drawing/ModelView.h"
#include "engine/drawing/Particles.h"
#include "mechanics/money/Storage.h"
#include "mechanics/progress/RunningHospital.h"
#include "mechanics/rooms/BinBase.h"
#include "mechanics/rooms/CounterBase.h"
#include "mechanics/rooms/RoomBase.h"
#include "mechanics/staff/HelperBase.h"
#include "mechanics/staff/LoaderBase.h"
#include "mechanics/staff/MusicBox.h"
#include "mechanics/staff/StaffBoard.h"
#include "people/HeldThing.h"
#include "people/PersonController.h"
#include "people/PlayerIK.h"
#include "people/SwayingLoad.h"
#include "rooms/RoomDoor.h"
#include "services/StageDefiner.h"
#include "services/database/DatabaseController.h"

using Quillon::Extensions::Database::DatabaseController;

namespace {
constexpr int kFirstDoctor = 100, kFirstPremium = 300;
constexpr int kNurseFaces = 20;  // others than the doctors

Model Mop() {
    Model mop;
    mop.Cylinder({0, -0.08f, 0}, 0.022f, 0.9f, kWood, 0.01f);
    mop.Box({0, -0.5f, 0}, {0.3f, 0.08f, 0.12f}, kSteel, 0.03f);
    mop.Box({0, -0.55f, 0}, {0.34f, 0.07f, 0.16f}, kWhite, 0.035f);
    return mop;
}

void GiveMop(HelperBase& nurse) {
    SceneObject& mop = HospitalBuilder::AddModel(nurse.Object(), "Mop", Mop());
    mop.Add<HeldThing>().figure = nurse.Object().GetBelow<Figure>(true);
    mop.SetLocalScale(0);
    nurse.PrimaryCleaningStick = mop;
}

Model Radio() {
    Model radio;
    radio.Box({0, 0.22f, 0}, {0.62f, 0.42f, 0.2f}, kCoral, 0.07f);
    for (float side : {-0.16f, 0.16f}) radio.Ball({side, 0.2f, 0.09f}, {0.22f, 0.22f, 0.07f}, kDark, 0.1f);
    radio.Box({0, 0.48f, 0}, {0.34f, 0.04f, 0.04f}, kSteel, 0.015f);
    return radio;
}

// Hops to its own music.
class Beat final : public Component {
public:
    void OnCreated() override {
        Object().Get<Animator>()->clipEntered.Add(this, [this](const std::string& clip) {
            KillTweens(Object());
            Object().SetLocalScale(1);
            if (clip == "Play")
                ScaleTo(Object(), {1.1f, 0.8f, 1.1f}, 0.22).Loops(kEndless, LoopKind::BackAndForth);
        });
    }
};

Animator& AddBeat(SceneObject& radio) {
    if (!AnimatorController::Find("Radio"))
        AnimatorController::Add({.name = "Radio",
                                 .clips = {{"Still"}, {"Play"}},
                                 .rules = {{"stop", 1, "Still", "Play"}, {"play", 1, "Play", "Still"}}});
    auto& animator = radio.Add<Animator>();
    animator.SetController("Radio");
    radio.Add<Beat>();
    return animator;
}

// They work without a mop.
SceneObject& AddSparks(HelperBase& helper, bool isLeft) {
    SceneObject& sparks = SceneObject::Make("Sparks", &helper.Object());
    auto& hand = sparks.Add<HeldThing>();
    hand.figure = helper.Object().GetBelow<Figure>(true);
    hand.isLeft = isLeft;
    sparks.Add<Particles>("handSparks", true);
    sparks.Hide();
    return sparks;
}

void GiveMusic(HelperBase& helper) {
    SceneObject& object = helper.Object();
    auto addNotes = [&](const char* name, Vector3 place) -> Particles& {
        return SceneObject::Make(name, &object, place).Add<Particles>("sparkle");
    };
    helper.musicalParticle = addNotes("Music", {0, 1.6f, 0});
    SceneObject& hand = SceneObject::Make("Hand", &object, {0.3f, 0.6f, 0.1f});
    // It is turned over when it is set down: then the radio stands on the floor.
    constexpr float kTurn = 130, kHeight = 0.65f;
    SceneObject& radio = SceneObject::Make("Radio", &hand);
    Quaternion back = glm::inverse(FromEuler({kTurn, 0, 0}));
    SceneObject& body = HospitalBuilder::AddModel(radio, "Model", Radio(), back * Vector3(0, -kHeight, 0));
    body.SetLocalRotation(back);
    radio.Hide();
    auto& music = object.Add<MusicBox>();
    music.owner = object;
    music.rHand = hand;
    music.boomBox = radio;
    music.boomBoxAnim = AddBeat(body);
    music.singLHandPowder = AddSparks(helper, true);
    music.boomBoxParticle1 = addNotes("Notes", {0.45f, 1, 0.55f});
    helper.musicBox = music;
}

constexpr const char* kLevels = "StaffLevels";

template <class Value, class Read>
void ReadColumn(std::vector<Value>& levels, Read read) {
    for (const std::string& level : DatabaseController::EntriesOf(kLevels))
        if (Value value = read(level); value > 0) levels.push_back(value);
}
}  // namespace

// ---- Bodies

SceneObject& MakePerson(SceneObject& parent, const Post& post, std::string name) {
    SceneObject& object = SceneObject::Make(std::move(name), &parent);
    object.SetPosition(post.place);
    object.SetEuler({0, post.yaw, 0});
    RoomDoor::OpenFor(object);
    SceneObject& body = SceneObject::Make("Body", &object);
    body.Add<Figure>();
    AddPersonAnimator(body);
    object.Add<NavAgent>();
    object.Add<PlayerIK>();
    return object;
}

void Embody(StaffWalker& person) {
    SceneObject& object = person.Object();
    person.agent = object.Get<NavAgent>();
    person.animator = object.GetBelow<Animator>(true);
    person.staffIK = object.Get<PlayerIK>();
}

void Dress(StaffWalker& person, Looks::Table uniforms, int face) {
    person.helperVisuals.clear();
    for (const FigureLook& uniform : uniforms)
        person.helperVisuals.push_back(Varied(uniform, uint32_t(face)));
    person.Object().GetBelow<Figure>(true)->look = person.helperVisuals[0];
}

void Dress(StaffWalker& person, const FigureLook& look) {
    person.helperVisuals = {look};
    person.Object().GetBelow<Figure>(true)->look = look;
}

void AddBurst(NPCBase& person) {
    SceneObject& burst = SceneObject::Make("LevelUp", &person.Object(), {0, 1, 0});
    person.levelUpParticle = burst.Add<Particles>("glitter");
    SceneObject& smoke = SceneObject::Make("Smoke", &burst);
    smoke.Add<Particles>("smoke", true);
    smoke.Hide();
    person.levelUpSmoke = smoke;
}

Storage& AddHands(StaffWalker& person) {
    SceneObject& stack = SceneObject::Make("Stack", &person.Object(), Figure::kCarriedPlace);
    auto& storage = stack.Add<Storage>();
    storage.is_vertical = true;
    storage.holder = SceneObject::Make("Pile", &stack);
    storage.holder->Add<SwayingLoad>(*person.Object().GetBelow<Figure>(true));
    return storage;
}

// ---- Trades

void MakeNurse(HelperBase& nurse, int number, Looks::Table uniforms) {
    Dress(nurse, uniforms, kNurseFaces + number);
    nurse.index = number - 1;
    AddBurst(nurse);
    GiveMop(nurse);
    auto& own = World::Get().FindFirst<StaffBoard>(true)->helperGameObjects;
    size_t stage = size_t(StageDefiner::Of(nurse.Object()));
    if (own.size() <= stage) own.resize(stage + 1);
    own[stage] = nurse.Object();
}

void MakeDoctor(HelperBase& doctor, int number, SceneObject& stage, Looks::Table uniforms) {
    Dress(doctor, uniforms, number);
    bool isWoman = number % 2 == 0;
    for (FigureLook& outfit : doctor.helperVisuals) {
        if (!isWoman) break;
        outfit.hair = number % 4 == 0 ? FigureLook::Hair::Bob : FigureLook::Hair::Bun;
        outfit.extras = (outfit.extras & ~FigureLook::Moustache) | FigureLook::Lashes;
    }
    doctor.index = kFirstDoctor + number - 1;
    doctor.isDoctor = true;
    for (RoomBase* room : stage.AllBelow<RoomBase>(true)) doctor.rooms.push_back(room);
    AddBurst(doctor);
}

void MakePremiumHelper(HelperBase& helper, int number) {
    constexpr int kInEachHospital = 2;
    Dress(helper, Looks::At(Looks::kPremiumHelpers, Hospital().Index() * kInEachHospital + number - 1));
    helper.index = kFirstPremium + number - 1;
    helper.isPremium = true;
    AddBurst(helper);
    GiveMusic(helper);
    helper.rHandPowder = AddSparks(helper, false);
    helper.lHandPowder = AddSparks(helper, true);
    helper.Object().Hide();
    auto* board = World::Get().FindFirst<StaffBoard>(true);
    if (!board) return;
    board->premiumHelpers.push_back(helper.Object());
    const std::vector<float>& speeds = board->nurseAndLoaderSpeedLevels;
    if (!speeds.empty()) helper.agent->speed = speeds.back();  // like the best nurse
}

void MakeLoader(LoaderBase& loader, int number, Looks::Table uniforms) {
    Dress(loader, uniforms, number);
    loader.index = number;
    loader.loaderStorage = AddHands(loader);
    SceneObject& burst = SceneObject::Make("LevelUp", &loader.Object(), {0, 1, 0});
    loader.upgradeParticle = burst.Add<Particles>("glitter");
    for (CounterBase* store : World::Get().FindAll<CounterBase>(true)) loader.stationList.push_back(store);
    for (BinBase* bin : World::Get().FindAll<BinBase>(true)) loader.bins.push_back(bin);
}

// ---- Levels

void ReadLevels(std::vector<float>& levels, const char* column) {
    ReadColumn(levels, [=](auto& level) { return DatabaseController::GetFloat(kLevels, level, column); });
}

void ReadLevels(std::vector<int>& levels, const char* column) {
    ReadColumn(levels, [=](auto& level) { return DatabaseController::GetInt(kLevels, level, column); });
}
