#include "mechanics/AreaHelper.h"

#include "engine/Animator.h"
#include "engine/Tween.h"
#include "mechanics/ServiceField.h"
#include "mechanics/ServiceSpot.h"
#include "mechanics/StaffBoard.h"
#include "services/EventManager.h"

const StaffSettings& AreaHelper::Settings() const {
    static constexpr StaffSettings settings{.idleSearch = 0};
    return settings;
}

const std::vector<float>* AreaHelper::SpeedLevels() const {
    auto* board = StaffBoard::Instance();
    return board ? &board->helperSpeedLevels(false) : nullptr;
}

Routine AreaHelper::StartUp() {
    SetHelperSpeed();
    Dress(Level());
    return NPCBase::StartUp();
}

void AreaHelper::UpgradeHelper(bool willLevelUp) {
    int level = Level() + 1;
    EventManager::UpgradeEvent(EventSource(), "Speed", level, "null");
    StoreLevel(level);
    SetHelperSpeed();
    Dress(level);
    if (!willLevelUp) ShowOff();
    CallLater(0.75, [this] { PopParticle(false); });
}

// ---- A job

bool AreaHelper::FindJob() {
    spot = field->CheckForHelperJob();
    return bool(spot);
}

Vector3 AreaHelper::JobPlace() const { return spot->patientWaitPoint->Position(); }

bool AreaHelper::IsJobOpen() const { return spot && !spot->clean && !spot->playerIn; }

Routine AreaHelper::Work() {
    LookLevelTo(Object(), spot->Object().Position(), 0.2);
    animator->Fire("work");
    co_await spot->WorkAsHelper();
    animator->Fire("done");
}

void AreaHelper::EndJob() {
    if (spot) spot->HelperLeft();
    spot = nullptr;
}
