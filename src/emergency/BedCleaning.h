// The dirt of an emergency bed, and how it is cleaned: by the player who stands there, or by the ward's
// nurse. Each goes on where the other has stopped. What a death leaves is swallowed by a vacuum cleaner.
#pragma once
#include "engine/Component.h"
#include "engine/SceneObject.h"

class BedCleaning : public Component {
public:
    bool dirtyBed = false;
    bool patientDied = false;  // the dirt is what a death left
    bool playerIn = false;     // came to do something here, and hasn't left

    void OpenCleanUI(bool kill);  // dirty from now on

    // ---- For the nurse
    Ref<SceneObject> helperPoint;  // where she stands
    Routine HelperCleaning();
    Routine VacuumObjects(Ref<SceneObject> vacuumPoint, float duration, float rateDuration, bool player);
    void CloseVacuum();

protected:
    void StartCleaning();                     // the player has come to the dirty bed ...
    void PlayerLeft();                        // ... and is gone
    virtual void Cleaned(bool byHelper) = 0;  // it can take patients again
};
