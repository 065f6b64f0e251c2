#include "vet/economy/VIPManagerVet.h"

#include "mechanics/screen/CameraDirector.h"
#include "mechanics/screen/ScreenHold.h"
#include "vet/economy/DailyQuestsVet.h"

Routine VIPManagerVet::Arrive() {
    co_await WaitForScreen({ScreenNeed::PlayerFree, ScreenNeed::CameraFree});
    co_await WalkIn();
    if (VisitsBefore() == 0) Show({.target = VIPStartMovePoint, .duration = 1.2f});
}

bool VIPManagerVet::HasGemOption() const {
    auto* quests = DailyQuestsVet::Instance();
    return quests && quests->isDailyActive;
}
