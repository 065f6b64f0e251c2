#include "mechanics/guests/PatientBase.h"

#include "engine/Animator.h"
#include "engine/NavAgent.h"
#include "engine/Report.h"
#include "engine/drawing/Particles.h"
#include "mechanics/guests/VipManagerBase.h"
#include "mechanics/money/OwedMoney.h"
#include "people/Figure.h"
#include "services/Pool.h"

void PatientBase::OnCreated() {
    WalkingCustomer::OnCreated();
    defaultAnimatorController = animator->Controller();
}

void PatientBase::OnCloned() {
    WalkingCustomer::OnCloned();
    hopAnimSeq = {};
}

void PatientBase::WakeUp() { animator->Fire("wakeUp"); }
void PatientBase::StandUp() { animator->SetFlag("sit", false); }

// ---- Healing

void PatientBase::HealEffect(bool value) {
    if (!healParticle) return;
    if (value)
        healParticle->Play();
    else
        healParticle->Stop();
}

void PatientBase::HealPatient() {
    constexpr float kHealedSpeed = 2;  // metres a second: relieved, and in no hurry
    ChangeAgentSpeed(kHealedSpeed, false);
    CloseSickObjects();
    figure->standing = Pose::Stand;
}

// ---- The way home

Routine PatientBase::Leave() {
    if (beforeExitPoint) co_await MoveToPoint(beforeExitPoint, 0);
    co_await MoveToPoint(exitPoint, -1);
    if (!isVIP)
        co_await ScaleTo(Object(), 0, 0.2).With(Ease::InBack);  // the street can be seen from the door
    RemovePatient();
}

void PatientBase::RemovePatient() {
    if (!Object().IsShown()) return;
    Pool::GiveBack(pharmacyItem.Get());
    pharmacyItem = nullptr;
    ForgetVisit();
    EndWalk();
    StopRoutines();
    resetPatient();
    if (!isVIP) return Pool::GiveBack(&Object());
    Object().Hide();  // to come again another day
    if (VipManagerBase* host = Host()) host->Deactivate();
}

void PatientBase::ForgetVisit() {
    StopHopping();
    SendBack = extraPatient = sideMission = isUsingXRAY = moneyThrow = false;
    moneyThrowCount = 0;
    curteinAnimator = nullptr;
}

void PatientBase::resetPatient() {
    constexpr float kAcceleration = 8;  // metres a second, each second
    KillTweens(Object());
    KillTweens(animator->Object());
    KillTweens(*this);
    CancelCalls();
    StopHopping();
    ReturnObject();
    PutAwayProps();
    ResetBody();
    Object().SetLocalScale(1);
    agent->acceleration = kAcceleration;
    agent->SetOn(false);
}

void PatientBase::ResetBody() {
    animator->SetController(defaultAnimatorController);
    animator->SetSpeed(1);
    animator->isRigOn = false;
    figure->standing = Pose::Stand;
    SceneObject& body = figure->Object();
    body.SetLocalPosition(Vector3(0));
    body.SetLocalRotation({1, 0, 0, 0});
    body.SetLocalScale(1);
}

// ---- Hands

void PatientBase::GetObjectToHand(SceneObject& _object) {
    bool hasHand = rHand && rHand->IsShown();
    _object.SetParent(hasHand ? rHand.Get() : nullptr);
    if (hasHand) LocalMoveTo(_object, Vector3(0), 0.25);
    handObject = _object;
}

Ref<SceneObject> PatientBase::RemoveObjectFromHand() {
    Ref<SceneObject> held = std::exchange(handObject, nullptr);
    if (!held) return held;
    held->SetParent(nullptr);
    held->Hide();
    return held;
}

void PatientBase::ReturnObject() {
    Ref<SceneObject> held = RemoveObjectFromHand();
    Pool::GiveBack(held.Get());
}

// ---- Money

VipManagerBase* PatientBase::Host() const {
    auto* host = VipManagerBase::Instance();
    return host && host->vipPatient == this ? host : nullptr;
}

Routine PatientBase::VIPMoneyThrow(Ref<Component> roomMoney) {
    // A room runs the first throw, and may outlive the patient.
    Ref<PatientBase> thrower = this;
    constexpr int kMostThrows = 10;
    int value = Host() ? Host()->vipMoneyValue : 0;
    moneyThrow = true;
    co_await Seconds(0.7);
    if (!thrower || !thrower->IsActive() || !roomMoney) co_return;

    thrower->moneyThrowCount++;
    Vector3 place = thrower->Object().Position(), aside = thrower->Object().Rotation() * Vector3(1, 0, 0);
    thrower->ThrowNote(thrower->rHand.Get(), place + aside, value, roomMoney->Object());
    thrower->ThrowNote(thrower->lHand.Get(), place - aside, value, roomMoney->Object());
    if (thrower->moneyThrow && thrower->moneyThrowCount < kMostThrows)
        thrower->Run(thrower->VIPMoneyThrow(roomMoney));
}

void PatientBase::ThrowNote(const SceneObject* hand, Vector3 to, int value, SceneObject& roomMoney) {
    Vector3 from = hand ? hand->Position() : Object().Position() + Vector3(0, 1, 0);
    Ref<SceneObject> note = roomMoney.Need<OwedMoney>().PutOut(value, from, {.tag = "VIP"});
    if (VipManagerBase* host = Host()) host->HasThrown(value);
    if (!note) return;
    note->SetParent(&roomMoney);
    JumpTo(*note, to, 1, 1, 0.5);
    RotateTo(*note, FromEuler({1, 1, 1}), 0.4);
    AddTipHelperList(*note);
}

// ---- Hopping

Routine PatientBase::HopAnim() {
    if (!CanHop() || !animator) co_return;
    hopAnim = true;
    Hop();
}

void PatientBase::Hop() {
    constexpr float kHop = 0.168f;  // metres
    hopAnimSeq.Kill();
    SceneObject& body = animator->Object();
    hopAnimSeq = Sequence(*this)
                     .Append(LocalMoveTo(body, Axis::Y, kHop, 0.25).With(Ease::Linear))
                     .Append(LocalMoveTo(body, Axis::Y, 0, 0.25).With(Ease::Linear))
                     .Then([this] {
                         if (hopAnim) Hop();
                     });
}

void PatientBase::StopHopping() {
    hopAnim = false;
    hopAnimSeq.Kill();
    if (animator) animator->Object().SetLocalPosition({0, 0, 0});
}

void PatientBase::Describe(Report& report) const {
    WalkingCustomer::Describe(report);
    report("isVIP", isVIP)("sideMission", sideMission)("extraPatient", extraPatient);
}
