#include "mechanics/ScreenHold.h"

#include "features/CharacterManager.h"
#include "features/DailyQuests.h"
#include "mechanics/CameraDirector.h"
#include "mechanics/HudBase.h"
#include "mechanics/PlayerBase.h"
#include "mechanics/ProgressBase.h"
#include "mechanics/RoomChoiceBase.h"

static bool IsOpen(const Ref<SceneObject>& panel) { return panel && panel->IsShown(); }

bool IsMet(ScreenNeed need) {
    const RunningHospital& hospital = Hospital();
    switch (need) {
        case ScreenNeed::RoomChoiceGone:
            return !RoomChoiceBase::IsAnyOpen();
        case ScreenNeed::QuestsClosed:
            return !DailyQuests::Instance() || !IsOpen(DailyQuests::Instance()->panel);
        case ScreenNeed::CharactersClosed:
            return !CharacterManager::Instance() || !IsOpen(CharacterManager::Instance()->CharacterCanvas);
        case ScreenNeed::ShopClosed:
            return !IsOpen(hospital.Hud().shopPanel);
        case ScreenNeed::StarterClosed:
            return !IsOpen(hospital.Hud().starterPopup);
        case ScreenNeed::LevelUpDone:
            return hospital.Progress().LevelUpPanelFinished;
        case ScreenNeed::PlayerFree:
            return !hospital.Player().playerBusy && !hospital.Player().moveBlocked;
        case ScreenNeed::CameraFree:
            return !hospital.Camera().cameraBusy;
        case ScreenNeed::NoTrips:
            return hospital.Camera().IsFree();
        case ScreenNeed::HudShown:
            return !hospital.Hud().mainCanvas || IsOpen(hospital.Hud().mainCanvas);
    }
    return true;
}

bool MayOpenOffer() {
    return !Hospital().Player().isMoving && IsMet(ScreenNeed::HudShown) && IsMet(ScreenNeed::CameraFree);
}

Routine WaitForScreen(std::vector<ScreenNeed> needs) {
    for (ScreenNeed need : needs) co_await Until([need] { return IsMet(need); });
}

ScreenHold::ScreenHold(What what) : what(what) {
    if (what.camera) Hospital().Camera().SetCameraBusy(true);
    if (what.player) Hospital().Player().MoveBlock(true);
    if (what.hud) Hospital().Hud().CanvasesActivity(false);
}

// The routine may have been cut off by the end of its scene.
ScreenHold::~ScreenHold() {
    if (!Hospital().IsOpen()) return;
    if (what.camera) Hospital().Camera().SetCameraBusy(false);
    if (what.player) Hospital().Player().MoveBlock(false);
    if (what.hud) Hospital().Hud().CanvasesActivity(true);
}
