#include "stations/HairDyeCustomer.h"

#include "engine/Animator.h"
#include "engine/Random.h"
#include "engine/Report.h"
#include "engine/Tween.h"
#include "people/Figure.h"
#include "services/Pool.h"

void HairDyeCustomer::OnCreated() {
    WalkingCustomer::OnCreated();
    ownController = animator->Controller();
}

// ---- Looks

void HairDyeCustomer::SetCustomerNeed(DyeType dyeType) {
    customerNeed = dyeType == DyeType::Null ? DyeType(Random::Range(0, int(DyeType::Null))) : dyeType;
    if (dresses.empty()) return;
    const FigureLook& dress = dresses[size_t(Random::Range(0, int(dresses.size())))];
    figure->look = Varied(dress, uint32_t(Random::Range(0, 1 << 16)));
    figure->standing = Pose::Stand;
}

void HairDyeCustomer::WearColor(Color order) { figure->look.topColor = order; }

Color HairDyeCustomer::HairColor() const { return figure->look.hairColor; }

// It has to be seen, also on somebody who came grey or with a towel.
void HairDyeCustomer::DyeHair(Color color) {
    figure->look.hat = FigureLook::Hat::None;
    figure->look.body.grey = 0;
    figure->look.hairColor = color;
}

Vector3 HairDyeCustomer::HairPlace() const {
    constexpr float kSeated = 1.35f;  // metres
    return Object().Position() + kUp * kSeated;
}

// ---- What they do

void HairDyeCustomer::ShowWalking(bool isWalking) {
    animator->SetFlag("walk", isWalking);
    if (isWalking) newsPaper->Hide();
}

void HairDyeCustomer::openNewsPaper() {
    PopIn(*newsPaper);
    animator->Fire("newsPaper");
}

void HairDyeCustomer::SitDown(const std::string& controller) { animator->SetController(controller); }

void HairDyeCustomer::GetUp(bool isHappy) {
    animator->SetController(ownController);
    animator->SetFlag("healty", isHappy);
    if (!isHappy) figure->standing = Pose::Sad;
}

Routine HairDyeCustomer::SendToExit() {
    co_await MoveToPoint(exitPoint, -1);
    co_await ScaleTo(Object(), 0, 0.2).With(Ease::InBack);  // the street can be seen from the door
    RemovePatient();
}

void HairDyeCustomer::RemovePatient() {
    KillTweens(Object());
    Object().SetLocalScale(1);
    if (Pool* pool = Pool::Instance()) pool->SendBack(&Object());
}

void HairDyeCustomer::OnHidden() {
    WalkingCustomer::OnHidden();
    newsPaper->Hide();
    animator->SetController(ownController);
}

void HairDyeCustomer::Describe(Report& report) const {
    WalkingCustomer::Describe(report);
    report("customerNeed", int(customerNeed))("specialCustomer", specialCustomer);
}
