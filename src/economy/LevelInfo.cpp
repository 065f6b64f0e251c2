#include "economy/LevelInfo.h"

#include "economy/HospitalDoor.h"
#include "engine/Physics.h"
#include "engine/Tween.h"
#include "engine/World.h"
#include "mechanics/progress/RunningHospital.h"
#include "mechanics/screen/HudBase.h"

void LevelInfo::OnZoneEnter(Collider& other) {
    if (other.Layer() != Layer::Player) return;
    isShown = true;
    Hospital().Hud().SpawnNeededLevel(Object().Position(), level, extra, onlyExtraText, ER);
    for (HospitalDoor* door : World::Get().FindAll<HospitalDoor>()) door->ShakeLockOfDoor();
    if (LockParent) ShakeRotation(*LockParent, 0.75, {.strength = {0, 0, 12}});
}

void LevelInfo::OnZoneLeave(Collider& other) {
    if (other.Layer() == Layer::Player) OnHidden();
}

void LevelInfo::OnHidden() {
    if (isShown) Hospital().Hud().DisableNeededLevel();
    isShown = false;
}
