#include "staff/HelperManager.h"

#include <algorithm>

#include "engine/Clock.h"
#include "engine/Report.h"
#include "rooms/Room.h"
#include "rooms/RoomObject.h"
#include "staff/Helper.h"

void HelperManager::OnCreated() {
    StaffBoard::OnCreated();
    Single<HelperManager>::BecomeInstance();
}

void HelperManager::NotifyHelpersForJob() { HandOutJobs(); }

// Room by room, so that each opens again soon. But a nurse who can't keep up would never get to the last room
// of her department: what has waited for long goes first.
bool HelperManager::IsBefore(const RoomObject& one, const RoomObject& other, const Helper&) const {
    constexpr double kLong = 120;
    double longAgo = Clock::Get().GameSeconds() - kLong;
    if (std::min(one.dirtySince, other.dirtySince) < longAgo) return one.dirtySince < other.dirtySince;
    auto number = [](const RoomObject& thing) { return thing.parentRoom ? thing.parentRoom->roomIndex : 0; };
    return number(one) < number(other);
}

void HelperManager::Describe(Report& report) const {
    report("jobs", jobs.size())("helpers", allHelpers.size());
}
