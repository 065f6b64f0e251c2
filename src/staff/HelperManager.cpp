#include "staff/HelperManager.h"

#include "engine/Report.h"
#include "rooms/Room.h"
#include "rooms/RoomObject.h"
#include "staff/Helper.h"

void HelperManager::OnCreated() {
    StaffBoard::OnCreated();
    Single<HelperManager>::BecomeInstance();
}

void HelperManager::NotifyHelpersForJob() { HandOutJobs(); }

// Room by room, so that each opens again soon.
bool HelperManager::IsBefore(const RoomObject& one, const RoomObject& other, const Helper&) const {
    auto number = [](const RoomObject& thing) { return thing.parentRoom ? thing.parentRoom->roomIndex : 0; };
    return number(one) < number(other);
}

void HelperManager::Describe(Report& report) const {
    report("jobs", jobs.size())("helpers", allHelpers.size());
}
