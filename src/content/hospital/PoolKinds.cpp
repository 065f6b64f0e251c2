#include "content/hospital/PoolKinds.h"

#include "content/furniture/Items.h"
#include "content/furniture/Outdoors.h"
#include "content/hospital/PatientTemplate.h"
#include "core/ParticleManager.h"
#include "core/Pool.h"
#include "engine/Physics.h"
#include "engine/drawing/FillSprite.h"
#include "engine/drawing/ModelView.h"
#include "engine/drawing/Particles.h"

namespace {

// Hovers over what wants to be noticed and points down at it.
Model GuideArrow() {
    Model arrow;
    arrow.Box({0, 0.75f, 0}, {0.22f, 0.5f, 0.16f}, kCoral, 0.07f);
    for (float side : {-1.0f, 1.0f}) {
        arrow.at = Placed({side * 0.17f, 0.42f, 0}, {0, 0, side * -45});
        arrow.Box({0, 0, 0}, {0.2f, 0.56f, 0.16f}, kCoral, 0.07f);
    }
    return arrow;
}

Model FloatingStar() { return Star(); }
Model BlackDye() { return HairDyeBottle(kDark); }
Model RoseDye() { return HairDyeBottle(kRose); }
Model Parcel() { return GiftBox(kBlue); }
Model WeaponCrate() { return GiftBox(kLilac); }
Model AmbulanceCar() { return Ambulance(true); }

struct Prop {
    const char* kind;
    int ready;
    Model (*model)();
    float size = 1;
};
constexpr Prop kProps[] = {
    {"PayMoney", 10, MoneyNote},      {"2xMoney", 10, MoneyBundle}, {"MoneyBag", 1, MoneyBag},
    {"MoneyBagVet", 1, MoneyBag},     {"LotteryGem", 10, Gem},      {"EnoughTicket", 1, Ticket},
    {"PREMIUMPASS", 1, FloatingStar}, {"Arrow", 4, GuideArrow},     {"HairDye", 4, RoseDye},
    {"HairDyeCustomer", 4, BlackDye}, {"ObjectBox", 1, Parcel},     {"WeaponBox", 1, WeaponCrate},
    {"Ambulance", 4, AmbulanceCar},
};

constexpr const char* kItems[] = {"Battery", "BloodTube", "Syringe", "Electric",  "Food",  "Pill",
                                  "Fish",    "Steak",     "FoodBox", "FoodStick", "Ball",  "GlassHeader",
                                  "Vitamin", "Spray",     "Item0",   "Item1",     "Item2", "Towel"};
constexpr int kItemsReady = 8;

struct Effect {
    const char* kind;
    const char* style;
};
constexpr Effect kEffects[] = {
    {"Confetti", "confetti"},
    {"SmallConfetti", "smallConfetti"},
    {"SmokeExplosionWhite", "smoke"},
    {"CurvySmoke", "steam"},
    {"HitDustExplosion", "smoke"},
    {"CleanSparkle", "sparkle"},
    {"HeartPop", "hearts"},
    {"RainbowEffect", "glitter"},
    {"PaypointAppear", "smoke"},
    {"PaypointComplete", "confetti"},
    {"TaskCompletePs", "glitter"},
    {"ClothActiveParticle", "smoke"},
    {"ClothActiveParticlePrimary", "glitter"},
    {"FakeBlood", "splashRed"},
    {"MoneyTrail", "coins"},
    {"TreasureTrail", "glitter"},
};
constexpr int kEffectsReady = 2;

void AddModel(Pool& pool, const char* kind, int ready, Model model, float size = 1) {
    SceneObject& object = SceneObject::Make(kind);
    object.SetLocalScale(size);
    object.Add<ModelView>(std::move(model));
    pool.AddKind(object, ready);
}

// It lies about until somebody comes near.
SceneObject& BankNote() {
    SceneObject& note = SceneObject::Make("Money");
    note.SetLayer(Layer::Money);
    note.Add<ModelView>(MoneyNote());
    Collider::AddBox(note, {0.5f, 0.3f, 0.3f}, {0, 0.15f, 0});
    return note;
}

}  // namespace

Pool& AddPool() {
    SceneObject& object = SceneObject::Make("Pool");
    Pool& pool = object.Add<Pool>();
    pool.outlineActivator = object.Add<MoneyOutlineActivator>();

    for (const Prop& prop : kProps) AddModel(pool, prop.kind, prop.ready, prop.model(), prop.size);
    pool.AddKind(BankNote(), 200);
    for (const char* item : kItems) AddModel(pool, item, kItemsReady, ItemModel(item));
    for (const Effect& effect : kEffects) {
        SceneObject& source = SceneObject::Make(effect.kind);
        source.Add<Particles>(effect.style);
        pool.AddKind(source, kEffectsReady);
    }
    SceneObject& ring = SceneObject::Make("Ring");
    ring.Add<FillSprite>();
    pool.AddKind(ring, 4);
    pool.AddKind(MakePatient(), 16);
    pool.AddKind(MakeDestinationFlag(), 24);

    SceneObject::Make("ParticleManager").Add<ParticleManager>();
    return pool;
}
