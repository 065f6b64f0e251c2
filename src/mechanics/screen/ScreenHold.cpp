#include "mechanics/screen/ScreenHold.h"

#include "engine/interface/PanelMark.h"
#include "mechanics/player/PlayerBase.h"
#include "mechanics/progress/ProgressBase.h"
#include "mechanics/screen/CameraDirector.h"
#include "mechanics/screen/HudBase.h"
#include "services/InterstitialsAndBannerController.h"

static uint32_t BitOf(ScreenNeed need) { return 1u << int(need); }

void HoldUp(SceneObject& panel, std::initializer_list<ScreenNeed> needs) {
    for (ScreenNeed need : needs) panel.Need<PanelMark>().blocks |= BitOf(need);
}

bool IsMet(ScreenNeed need) {
    if (PanelMark::IsBlocked(BitOf(need))) return false;
    const RunningHospital& hospital = Hospital();
    switch (need) {
        case ScreenNeed::LevelUpDone:
            return hospital.Progress().LevelUpPanelFinished;
        case ScreenNeed::PlayerFree:
            return !hospital.Player().playerBusy && !hospital.Player().StandsStill();
        case ScreenNeed::CameraFree:
            return !hospital.Camera().cameraBusy;
        case ScreenNeed::NoTrips:
            return hospital.Camera().IsFree();
        case ScreenNeed::HudShown:
            return !hospital.Hud().mainCanvas || hospital.Hud().mainCanvas->IsShown();
        case ScreenNeed::NoEmergency:
            return !(InterstitialsAndBannerController::Blockages() &
                     int(EInterstitialShowStatus::BlockedByEmergencyWave));
        default:  // only panels hold it up
            return true;
    }
}

bool MayOpenOffer() {
    const PlayerBase& player = Hospital().Player();
    bool isInLesson = player.StandsStill();
    // The last panel may still be on its way out when the HUD is back.
    return !player.isMoving && !isInLesson && !PanelMark::Uppermost() && IsMet(ScreenNeed::HudShown) &&
           IsMet(ScreenNeed::CameraFree);
}

Routine WaitForScreen(std::vector<ScreenNeed> needs) {
    for (ScreenNeed need : needs) co_await Until([need] { return IsMet(need); });
}

Routine NewRoomIsSeen() {
    constexpr double kAfterChoice = 3;
    if (IsMet(ScreenNeed::RoomChoiceGone)) co_return;
    co_await WaitForScreen({ScreenNeed::RoomChoiceGone});
    co_await Seconds(kAfterChoice);
}

ScreenHold::ScreenHold(What what) : what(what) {
    if (what.camera) camera.emplace(Hospital().Camera());
    if (what.player) player.emplace(), Hospital().Player().MoveBlock(true);
    if (what.hud) Hospital().Hud().CanvasesActivity(false);
}

// The routine may have been cut off by the end of its scene.
ScreenHold::~ScreenHold() {
    if (!Hospital().IsOpen()) return;
    if (what.player) Hospital().Player().MoveBlock(false);
    if (what.hud) Hospital().Hud().CanvasesActivity(true);
}

Routine WholeScreen::Take() {
    isTaken = true;
    co_await NewRoomIsSeen();
    // All at one moment: while the camera is away, the player may open another window.
    co_await Until([] {
        return !PanelMark::Uppermost() && IsMet(ScreenNeed::CameraFree) && IsMet(ScreenNeed::HudShown);
    });
    hold.emplace(ScreenHold::What{.camera = true, .player = true, .hud = true});
}

void WholeScreen::Give() {
    hold.reset();
    isTaken = false;
}

void HidesHud::OnShown() { Hospital().Hud().CanvasesActivity(false); }
void HidesHud::OnHidden() {
    if (Hospital().IsOpen()) Hospital().Hud().CanvasesActivity(true);
}
