// What all staff of a hospital share: how fast each level walks, how much a loader carries, and who was
// bought for good.
#pragma once
#include <algorithm>
#include <vector>

#include "engine/SceneObject.h"
#include "engine/StartOrder.h"

class StaffBoard : public Component, public Single<StaffBoard> {
public:
    static constexpr int kOrder = StartOrder::Registries;

    // ---- What the scene sets
    std::vector<float> nurseAndLoaderSpeedLevels, doctorSpeedLevels;  // metres a second
    std::vector<int> loaderCarryLevels;
    std::vector<Ref<SceneObject>> helperGameObjects;  // by stage: its own nurse, hidden until hired
    std::vector<Ref<SceneObject>> premiumHelpers;     // in the order in which they are bought

    const std::vector<float>& helperSpeedLevels(bool isDoctor) const {
        return isDoctor ? doctorSpeedLevels : nurseAndLoaderSpeedLevels;
    }
    virtual void NotifyHelpersForJob() = 0;
    Routine CheckPurchasedPremiums();

    void OnCreated() override { Single<StaffBoard>::BecomeInstance(); }
    void OnStarted() override { Run(OpenForWork()); }

private:
    Routine OpenForWork();
};

// Where nurses find what is dirty. Things enter and leave the board by themselves; a hospital says only which
// of two comes first.
template <class Helper, class Thing>
class JobBoard : public StaffBoard {
public:
    struct StageWorkingHelpers {
        std::vector<Ref<Helper>> workingHelperList;
    };

    std::vector<Ref<Helper>> allHelpers;                   // in the order in which they began
    std::vector<Ref<Thing>> jobs;                          // dirty things, the oldest first
    std::vector<StageWorkingHelpers> workingHelperStages;  // by stage: premium helpers at work there

    bool HasJob(const Thing& thing) const {
        return std::find(jobs.begin(), jobs.end(), &thing) != jobs.end();
    }
    void AddJob(Thing& thing) {
        if (!HasJob(thing)) jobs.push_back(thing);
    }
    void RemoveJob(const Thing& thing) {
        std::erase_if(jobs, [&](const Ref<Thing>& job) { return !job || job == &thing; });
    }

    Thing* LookForAJob(const Helper& helper) const {
        return First(helper, [&](const Thing& thing) { return thing.stageID == helper.stageID; });
    }

    // Stages without a nurse come first, then those where no other premium helper works, then any.
    Thing* LookForAJobPremium(const Helper& helper, int lastStage) const {
        auto firstIn = [&](size_t stage) {
            return First(helper, [stage](const Thing& thing) { return thing.stageID == int(stage); });
        };
        for (size_t stage = 0; stage < helperGameObjects.size() && int(stage) <= lastStage; stage++) {
            const Ref<SceneObject>& nurse = helperGameObjects[stage];
            if (nurse && nurse->IsShown()) continue;
            if (Thing* job = firstIn(stage)) return job;
        }
        for (size_t stage = 0; stage < workingHelperStages.size() && int(stage) <= lastStage; stage++) {
            if (!workingHelperStages[stage].workingHelperList.empty()) continue;
            if (Thing* job = firstIn(stage)) return job;
        }
        return First(helper, [](const Thing&) { return true; });
    }

    void WorkingListStatus(Helper& helper, int stage, bool add) {
        if (stage < 0) return;
        if (size_t(stage) >= workingHelperStages.size()) workingHelperStages.resize(size_t(stage) + 1);
        auto& list = workingHelperStages[size_t(stage)].workingHelperList;
        auto entry = std::find(list.begin(), list.end(), &helper);
        if (add)
            list.push_back(helper);
        else if (entry != list.end())
            list.erase(entry);
    }

protected:
    // Work goes to the idle at once, each another piece. The first who finds nothing ends it: the others look
    // for themselves before long.
    void HandOutJobs() {
        for (Ref<Helper>& helper : allHelpers) {
            if (!helper || !helper->IsActive() || helper->busy || helper->isDoctor) continue;
            Thing* job = LookForAJob(*helper);
            if (!job) return;
            helper->MoveToRoomObject(*job);
        }
    }

    virtual bool IsBefore(const Thing& one, const Thing& other, const Helper& helper) const = 0;

private:
    template <class Test>
    Thing* First(const Helper& helper, Test isWanted) const {
        Thing* first = nullptr;
        for (const Ref<Thing>& thing : jobs) {
            if (!thing || thing->currentHelper || thing->cleaned || thing->playerIn ||
                thing->helperCleaning || helper.HasGivenUp(*thing))
                continue;
            if (isWanted(*thing) && (!first || IsBefore(*thing, *first, helper))) first = thing.Get();
        }
        return first;
    }
};
