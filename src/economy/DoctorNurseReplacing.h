// Lets the doctor of each stage come before the nurse: their pads change places, and what depends on them
// follows. Only the loaded scene changes, nothing that is stored.
#pragma once
#include <vector>

#include "engine/SceneObject.h"

class FirstHelper;
class HelperUpgrade;
class Ownership;

class DoctorNurseReplacing final : public Component {
public:
    struct Stage {
        Ref<Ownership> nurseOwnership, doctorOwnership;
        Ref<FirstHelper> firstHelperNurse, firstHelperDoctor;  // may be missing
        Ref<SceneObject> nurseVisual, doctorVisual;
        std::vector<Ref<HelperUpgrade>> nurseUpgrades, doctorUpgrades;  // three and two
    };
    std::vector<Stage> stageHelperList;

    void OnStarted() override;

private:
    static void SwapPads(const Stage& stage);
    static void SwapUpgrades(const Stage& stage);
};
