// Panels, tutorials and prizes must not open over one another: each waits for a free screen, and then keeps
// it while it needs it.
//
//     co_await WaitForScreen({ScreenNeed::PlayerFree, ScreenNeed::CameraFree});
//     ScreenHold hold({.camera = true, .player = true});
#pragma once
#include <initializer_list>
#include <optional>
#include <vector>

#include "engine/Component.h"
#include "mechanics/player/PlayerHold.h"
#include "mechanics/screen/CameraHold.h"

class SceneObject;

enum class ScreenNeed {
    // Panels say themselves which of these they hold up.
    RoomChoiceGone,
    SeasonClosed,
    // Told by the hospital.
    LevelUpDone,
    PlayerFree,
    CameraFree,
    NoTrips,
    HudShown,
    NoEmergency,  // for windows that nobody has asked for: its time runs on behind them
};

bool IsMet(ScreenNeed need);

// For a panel, when it is made: these needs wait while it is open.
void HoldUp(SceneObject& panel, std::initializer_list<ScreenNeed> needs);

// For what waits on the floor: the player stands still before it and sees nothing else.
bool MayOpenOffer();

// One need after the other, in the order given.
Routine WaitForScreen(std::vector<ScreenNeed> needs);
// A room's new look has been chosen, and seen.
Routine NewRoomIsSeen();

// Gives back what it took when it goes, however the routine around it ends.
class ScreenHold {
public:
    struct What {
        bool camera = false, player = false, hud = false;
    };
    explicit ScreenHold(What what);
    ~ScreenHold();
    ScreenHold(const ScreenHold&) = delete;

private:
    What what;
    std::optional<CameraHold> camera;
    std::optional<PlayerHold> player;
};

// A window over the whole hospital waits until no other panel is open and the camera is at rest. From then on
// the player stands still, the HUD makes way and no camera trip begins, until the window gives it all back.
//
//     co_await screen.Take();
//     panel->Show();
class WholeScreen {
public:
    Routine Take();
    void Give();
    bool IsTaken() const { return isTaken; }

private:
    bool isTaken = false;  // or waited for
    std::optional<ScreenHold> hold;
};

// On a panel: the HUD makes way for it.
class HidesHud final : public Component {
public:
    void OnShown() override;
    void OnHidden() override;
};
