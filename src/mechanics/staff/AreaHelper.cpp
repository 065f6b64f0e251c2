#include "mechanics/staff/AreaHelper.h"

#include "engine/Animator.h"
#include "engine/Tween.h"
#include "mechanics/rooms/ServiceField.h"
#include "mechanics/rooms/ServiceSpot.h"

const StaffSettings& AreaHelper::Settings() const {
    static constexpr StaffSettings settings{.idleSearch = 0};
    return settings;
}

// ---- A job

bool AreaHelper::FindJob() {
    spot = field->CheckForHelperJob();
    return bool(spot);
}

Vector3 AreaHelper::JobPlace() const { return spot->workPoint->Position(); }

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
