// The notes that all staff of a hospital share: where nurses find what is dirty, how fast each level walks,
// how much a loader carries, and who was bought for good.
#pragma once
#include <vector>

#include "engine/SceneObject.h"
#include "engine/StartOrder.h"

class HelperBase;
class RoomObjectBase;
class SurgeryPointBase;

// Things enter and leave the list of jobs by themselves; a hospital says only which of two comes first.
class StaffBoard : public Component, public Single<StaffBoard> {
public:
    static constexpr int kOrder = StartOrder::Registries;

    struct StageWorkingHelpers {
        std::vector<Ref<HelperBase>> workingHelperList;
    };

    // ---- What the scene sets
    std::vector<float> nurseAndLoaderSpeedLevels, doctorSpeedLevels;  // metres a second
    std::vector<int> loaderCarryLevels;
    std::vector<Ref<SceneObject>> helperGameObjects;  // by stage: its own nurse, hidden until hired
    std::vector<Ref<SceneObject>> premiumHelpers;     // in the order in which they are bought

    // ---- What goes on
    std::vector<Ref<HelperBase>> allHelpers;               // in the order in which they began
    std::vector<Ref<RoomObjectBase>> jobs;                 // dirty things, the oldest first
    std::vector<StageWorkingHelpers> workingHelperStages;  // by stage: premium helpers at work there

    const std::vector<float>& helperSpeedLevels(bool isDoctor) const {
        return isDoctor ? doctorSpeedLevels : nurseAndLoaderSpeedLevels;
    }
    virtual const std::vector<float>& LoaderSpeeds() const { return nurseAndLoaderSpeedLevels; }

    // ---- Jobs
    bool HasJob(const RoomObjectBase& thing) const;
    void AddJob(RoomObjectBase& thing);  // once
    void RemoveJob(const RoomObjectBase& thing);
    RoomObjectBase* LookForAJob(const HelperBase& helper) const;
    // Stages without a nurse come first, then those where no other premium helper works, then any.
    RoomObjectBase* LookForAJobPremium(const HelperBase& helper, int lastStage) const;
    // Work goes to the idle at once, each another piece. The first who finds nothing ends it: the others look
    // for themselves before long.
    void NotifyHelpersForJob();

    // ---- Helpers
    void Join(HelperBase& helper);
    bool IsTaken(const SurgeryPointBase& point, const HelperBase& asker) const;  // by another doctor
    void WorkingListStatus(HelperBase& helper, int stage, bool add);
    Routine CheckPurchasedPremiums();

    void OnCreated() override { BecomeInstance(); }
    void OnStarted() override { Run(OpenForWork()); }
    void Describe(Report& report) const override;

protected:
    virtual bool IsBefore(const RoomObjectBase& one, const RoomObjectBase& other,
                          const HelperBase& helper) const = 0;

private:
    template <class Test>
    RoomObjectBase* First(const HelperBase& helper, Test isWanted) const;
    Routine OpenForWork();
};
