#include "mechanics/staff/StaffBoard.h"

#include <algorithm>

#include "engine/Report.h"
#include "engine/Store.h"
#include "mechanics/rooms/RoomObjectBase.h"
#include "mechanics/staff/HelperBase.h"

Routine StaffBoard::OpenForWork() {
    co_await Seconds(1);
    NotifyHelpersForJob();
    co_await CheckPurchasedPremiums();
}

Routine StaffBoard::CheckPurchasedPremiums() {
    int count = Store().GetCount("purchasedPremiumHelpers", int(premiumHelpers.size()));
    for (int i = 0; i < count; i++) {
        co_await Seconds(0.5);
        if (auto& helper = premiumHelpers[size_t(i)]) helper->Show();
    }
}

// ---- Jobs

bool StaffBoard::HasJob(const RoomObjectBase& thing) const {
    return std::find(jobs.begin(), jobs.end(), &thing) != jobs.end();
}

void StaffBoard::AddJob(RoomObjectBase& thing) {
    if (!HasJob(thing)) jobs.push_back(thing);
}

void StaffBoard::RemoveJob(const RoomObjectBase& thing) {
    std::erase_if(jobs, [&](const Ref<RoomObjectBase>& job) { return !job || job == &thing; });
}

template <class Test>
RoomObjectBase* StaffBoard::First(const HelperBase& helper, Test isWanted) const {
    RoomObjectBase* first = nullptr;
    for (const Ref<RoomObjectBase>& thing : jobs) {
        if (!thing || thing->currentHelper || thing->cleaned || thing->playerIn || thing->helperCleaning ||
            helper.HasGivenUp(*thing))
            continue;
        if (isWanted(*thing) && (!first || IsBefore(*thing, *first, helper))) first = thing.Get();
    }
    return first;
}

RoomObjectBase* StaffBoard::LookForAJob(const HelperBase& helper) const {
    return First(helper, [&](const RoomObjectBase& thing) { return thing.stageID == helper.stageID; });
}

RoomObjectBase* StaffBoard::LookForAJobPremium(const HelperBase& helper, int lastStage) const {
    auto firstIn = [&](size_t stage) {
        return First(helper, [stage](const RoomObjectBase& thing) { return thing.stageID == int(stage); });
    };
    for (size_t stage = 0; stage < helperGameObjects.size() && int(stage) <= lastStage; stage++) {
        const Ref<SceneObject>& nurse = helperGameObjects[stage];
        if (nurse && nurse->IsShown()) continue;
        if (RoomObjectBase* job = firstIn(stage)) return job;
    }
    for (size_t stage = 0; stage < workingHelperStages.size() && int(stage) <= lastStage; stage++) {
        if (!workingHelperStages[stage].workingHelperList.empty()) continue;
        if (RoomObjectBase* job = firstIn(stage)) return job;
    }
    return First(helper, [](const RoomObjectBase&) { return true; });
}

void StaffBoard::NotifyHelpersForJob() {
    for (const Ref<HelperBase>& helper : allHelpers) {
        if (!helper || !helper->IsActive() || helper->busy || helper->isDoctor) continue;
        RoomObjectBase* job = LookForAJob(*helper);
        if (!job) return;
        helper->MoveToRoomObject(*job);
    }
}

// ---- Helpers

void StaffBoard::Join(HelperBase& helper) { allHelpers.push_back(helper); }

bool StaffBoard::IsTaken(const SurgeryPointBase& point, const HelperBase& asker) const {
    return std::any_of(allHelpers.begin(), allHelpers.end(), [&](const Ref<HelperBase>& other) {
        return other && other != &asker && other->IsHeadingFor(point);
    });
}

void StaffBoard::WorkingListStatus(HelperBase& helper, int stage, bool add) {
    if (stage < 0) return;
    if (size_t(stage) >= workingHelperStages.size()) workingHelperStages.resize(size_t(stage) + 1);
    auto& list = workingHelperStages[size_t(stage)].workingHelperList;
    auto entry = std::find(list.begin(), list.end(), &helper);
    if (add)
        list.push_back(helper);
    else if (entry != list.end())
        list.erase(entry);
}

void StaffBoard::Describe(Report& report) const { report("jobs", jobs.size())("helpers", allHelpers.size()); }
