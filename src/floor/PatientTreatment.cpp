// The effects of rooms, cabins and stations on a patient.

#include "engine/Animator.h"
#include "engine/NavAgent.h"
#include "engine/Random.h"
#include "engine/drawing/Particles.h"
#include "floor/Patient.h"
#include "floor/PatientAnimatonsTrigger.h"
#include "people/Figure.h"
#include "people/Looks.h"
#include "rooms/RoomKind.h"
#include "services/ParticleManager.h"

namespace {
constexpr uint32_t kTools =
    FigureLook::Crutch | FigureLook::Handbag | FigureLook::Backpack | FigureLook::Cane;
}  // namespace

// ---- The body

void Patient::ShowTreatment(float share) {
    const FigureLook& record = currentPatientType.look;
    Look().body = Mix(record.body, record.wish, share);
}

void Patient::BodyHairActive(bool active) { Look().body.fluff = active ? 1 : 0; }
void Patient::healtyDerma() { Look().body.rash = 0; }

void Patient::ChangeGender() {
    for (const PatientType& other : patientTypes)
        if (other.type == currentPatientType.type && other.gender != currentPatientType.gender) {
            Look().hair = Varied(other.look, uint32_t(Random::Range(1, 1 << 16))).hair;
            Look().extras = other.look.extras;
        }
}

void Patient::ApplyTattoo() { Look().tattoo = uint8_t(Random::Range(1, FigureLook::kTattoos + 1)); }

void Patient::TowelActive(bool active) {
    Look().hat = active ? FigureLook::Hat::Towel : currentPatientType.look.hat;
    if (active)
        Look().top = FigureLook::Top::Robe, Look().topColor = FigureLook().trim;
    else
        SelectCloth();
}

void Patient::StraightenUp() {
    Look().gait = FigureLook().gait;
    TweenField(*this, Look().height, FigureLook().height, 0.4).With(Ease::OutBack);
}

void Patient::Rejuvenate() {
    FigureLook child = Looks::At(Looks::kRejuvenated, currentPatientType.gender ? 0 : 1);
    child.skin = Look().skin, child.hairColor = Look().hairColor;
    Look() = child;
    figure->standing = Pose::Stand;
}

void Patient::TurnOver(bool onFront, double seconds) {
    TweenField(*this, figure->motion.roll, onFront ? float(M_PI) : 0, seconds).With(Ease::InOutQuad);
}

// ---- Healing

void Patient::HealEffect(bool value) {
    if (!Kind().isInfectious) PatientBase::HealEffect(value);
}

void Patient::HealPatient() {
    PatientBase::HealPatient();
    animator->SetFlag("healty", true);
    if (patientAnimationTrigger) patientAnimationTrigger->TidyUp();
    if (medicine && medicine->IsShown()) PopOut(*medicine);
    TweenValue(*this, 0.f, 1, 0.5, [this, from = Look().body](float share) {
        Look().body = Mix(from, currentPatientType.look.wish, share);
    });
}

void Patient::CloseSickObjects() {
    Look().extras &= ~FigureLook::kSickExtras;
    if (Look().hat == FigureLook::Hat::Bandage)
        Look().hat = FigureLook::Hat::None;  // new hair keeps its wrap
}

void Patient::DisableTool() {
    Look().extras &= ~kTools;
    Look().thing = FigureLook::Thing::None;
    if (secondHelper && secondHelper->IsShown() && Kind().isLedByArm) PopOut(*secondHelper);
}

void Patient::SickClothActive(bool value, bool xray) {
    constexpr FigureLook kSick{.top = FigureLook::Top::Gown,
                               .topColor = 0xBFE3F5_rgb,
                               .legs = FigureLook::Legs::Bare,
                               .legsColor = 0xBFE3F5_rgb};
    if (value && IsForBed(currentPatientType.look.top)) return;  // they came dressed for it

    bool whirls = Kind().whirlsForJoy;
    if (xray && whirls && !value) return Puff("ClothActiveParticlePrimary", 0);
    if (!value && !IsForBed(Look().top)) return;  // dressed already, or a child by now
    if (value)
        WearClothesOf(kSick);
    else
        SelectCloth();
    Puff(whirls && !value ? "ClothActiveParticlePrimary" : "ClothActiveParticle", 1);
}

void Patient::Puff(const char* effect, float height) const {
    ParticleManager::Get(effect, Object().Position() + kUp * height, 1);
}

void Patient::Breathing(bool value) {
    breathingSeq.Kill();
    float calm = currentPatientType.look.girth;
    if (value)
        breathingSeq = TweenField(*this, Look().girth, calm * 1.12f, 0.3)
                           .With(Ease::Linear)
                           .Loops(kEndless, LoopKind::BackAndForth);
    else
        TweenField(*this, Look().girth, calm, 0.2).With(Ease::Linear);
}

// They look around before they hop off. A mother has her hands full, and gets up at once.
void Patient::WakeUp() {
    PatientBase::WakeUp();
    if (baby && baby->IsShown()) return;
    figure->motion.seat = figure->motion.bed;
    animator->SetFlag("sit", true);
    if (!Kind().admiresResult || isVIP) return;
    Look().thing = FigureLook::Thing::Mirror;
    animator->Fire("mirrorLook");
}

void Patient::StandUp() {
    PatientBase::StandUp();
    Look().thing = FigureLook::Thing::None;
    constexpr double kOnTheirFeet = 0.3;
    CallLater(kOnTheirFeet, [this] {
        figure->motion.seat = FigureMotion().seat;
        figure->motion.roll = 0;
    });
}

SceneObject& Patient::GetActiveHand() const {
    return handObject && handObject->IsShown() ? *handObject : Object();
}

// ---- A birth

void Patient::babyOpen() {
    if (!IsActive()) return;  // taken away while the stork was on its way
    TweenField(*this, Look().body.belly, 0, 0.25);
    Run(Deliver());
}

Routine Patient::Deliver() {
    co_await Seconds(0.2);
    if (smokeExplosion) smokeExplosion->Play();
    SceneObject* newborn = baby ? baby->Child(0) : nullptr;
    SceneObject* inArms = baby ? baby->Child(1) : nullptr;
    if (!newborn || !inArms) co_return;
    inArms->Hide(), newborn->Show(), baby->Show();
    HoldBaby();
    co_await Seconds(1.5);
    if (!baby) co_return;
    newborn->Hide(), inArms->Show();
    HoldBaby();
    if (cryParticle) cryParticle->Stop();
}

// On the chest of a mother who lies, and in her arms when she gets up, even if that is at once.
void Patient::HoldBaby() {
    SceneObject* newborn = baby && baby->IsShown() ? baby->Child(0) : nullptr;
    SceneObject* inArms = baby && baby->IsShown() ? baby->Child(1) : nullptr;
    if (!newborn || !inArms) return;
    bool isLying = PoseNamed(animator->Clip()) >= Pose::Lie;
    if (newborn->IsShown() && !isLying) newborn->Hide(), inArms->Show();
    if (!inArms->IsShown()) return;
    animator->isRigOn = !isLying;
    SetHungry(false);  // both arms hold the child
    inArms->SetLocalPosition(isLying ? kChest : Figure::kCarriedPlace);
    inArms->SetLocalEuler({0, isLying ? 180.0f : 90.0f, 0});
}
