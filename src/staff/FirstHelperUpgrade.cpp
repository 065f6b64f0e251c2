#include "staff/FirstHelperUpgrade.h"

#include "mechanics/progress/RunningHospital.h"
#include "mechanics/screen/CameraDirector.h"

void FirstHelperUpgrade::OnHelperUpgrade() {
    if (unlocks.size() > 1 && unlocks[1] && unlocks[1]->IsShown()) {
        SceneObject* owner = unlocks[1]->Parent();
        if (!CameraDirector::AfterShow(Hospital().Key(owner ? owner->Name() : unlocks[1]->Name())))
            unlocks.erase(unlocks.begin() + 1);
    }
    ShowUnlocks(0.5f);
}
