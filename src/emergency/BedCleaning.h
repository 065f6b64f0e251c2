// The dirt of an emergency bed, and how it is cleaned: by the player who stands there, or by the ward's
// nurse. Each goes on where the other has stopped. What a death leaves is swallowed by a vacuum cleaner.
#pragma once
#include "engine/SceneObject.h"
#include "mechanics/CallsPlayer.h"
#include "mechanics/WorkPlace.h"

class BedCleaning : public WorkPlace, public CallsPlayer {
public:
    bool dirtyBed = false;
    bool patientDied = false;  // the dirt is what a death left

    void OpenCleanUI(bool kill);  // dirty from now on
    void LeaveRemains(bool isDust) {}
    void SerumUsed() {}

    // ---- For the nurse
    Ref<SceneObject> helperPoint;  // where she stands
    Routine HelperCleaning();
    void CloseVacuum() {}

    std::optional<PlayerCall> CallPlayer() const override;

protected:
    bool HasWork() const override { return dirtyBed; }
    float SecondsFor(Worker who) const override { return 1; }
    void Finished(Worker who) override;
    virtual void Cleaned(bool byHelper) = 0;  // it can take patients again
};
