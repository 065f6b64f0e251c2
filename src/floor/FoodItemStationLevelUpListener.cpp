#include "floor/FoodItemStationLevelUpListener.h"

#include "mechanics/progress/ProgressBase.h"

void FoodItemStationLevelUpListener::OnStarted() {
    ProgressBase& progress = Hospital().Progress();
    progress.OnLevelUp.Add(*this, [this](int level) { OnLevelUp(level); });
    OnLevelUp(progress.currentLevel);
}

void FoodItemStationLevelUpListener::OnLevelUp(int level) {
    constexpr int kLastBeforeTheMove = 5;
    if (level <= kLastBeforeTheMove) return;
    Object().SetLocalPosition(targetPos);
    Object().SetLocalEuler(targetRot);
    if (chairTransform) chairTransform->SetLocalPosition(chairTargetLocPos);
}
