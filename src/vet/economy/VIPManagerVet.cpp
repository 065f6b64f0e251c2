#include "vet/economy/VIPManagerVet.h"

#include "engine/Animator.h"
#include "engine/interface/PanelMark.h"
#include "mechanics/money/PaymentVFX.h"
#include "mechanics/progress/GuideSteps.h"
#include "mechanics/screen/CameraDirector.h"
#include "mechanics/screen/ScreenHold.h"
#include "vet/economy/DailyQuestsVet.h"

Routine VIPManagerVet::Arrive() {
    co_await WaitForScreen({ScreenNeed::PlayerFree, ScreenNeed::CameraFree});
    vipHelperAnimator->SetFlag("walk", true);
    co_await WalkIn();
    vipHelperAnimator->SetFlag("walk", false);
    vipHelperAnimator->Fire("wave");
    if (VisitsBefore() > 0) co_return;
    // Payments rest while the camera is away, it would cut a lesson short, and behind a panel nobody would
    // see who is there.
    co_await Until([] {
        return !PaymentVFX::IsFlowing() && !GuideArrow::IsTeaching() && !PanelMark::Uppermost() &&
               Hospital().Camera().IsFree();
    });
    Show({.target = VIPStartMovePoint, .duration = 1.2f});
}

void VIPManagerVet::Taken() { vipHelperAnimator->SetFlag("walk", true); }

bool VIPManagerVet::HasGemOption() const {
    auto* quests = DailyQuestsVet::Instance();
    return quests && quests->isDailyActive;
}
