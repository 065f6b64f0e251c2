#include "vet/economy/VIPManagerVet.h"

#include "engine/Animator.h"
#include "mechanics/screen/CameraDirector.h"
#include "mechanics/screen/ScreenHold.h"
#include "vet/economy/DailyQuestsVet.h"

Routine VIPManagerVet::Arrive() {
    co_await WaitForScreen({ScreenNeed::PlayerFree, ScreenNeed::CameraFree});
    vipHelperAnimator->SetFlag("walk", true);
    co_await WalkIn();
    vipHelperAnimator->SetFlag("walk", false);
    vipHelperAnimator->Fire("wave");
    if (VisitsBefore() == 0) Show({.target = VIPStartMovePoint, .duration = 1.2f});
}

void VIPManagerVet::Taken() { vipHelperAnimator->SetFlag("walk", true); }

bool VIPManagerVet::HasGemOption() const {
    auto* quests = DailyQuestsVet::Instance();
    return quests && quests->isDailyActive;
}
