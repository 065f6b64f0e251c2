// Panels, tutorials and prizes must not open over one another: each waits for a free screen, and then keeps
// it while it needs it.
//
//     co_await WaitForScreen({ScreenNeed::PlayerFree, ScreenNeed::CameraFree});
//     ScreenHold hold({.camera = true, .player = true});
#pragma once
#include <vector>

#include "engine/Routine.h"

enum class ScreenNeed {
    RoomChoiceGone,
    QuestsClosed,
    CharactersClosed,
    ShopClosed,
    StarterClosed,
    LevelUpDone,
    PlayerFree,
    CameraFree,
    NoTrips,
    HudShown,
};

bool IsMet(ScreenNeed need);

// For what waits on the floor: the player stands still before it and sees nothing else.
bool MayOpenOffer();

// One need after the other, in the order given.
Routine WaitForScreen(std::vector<ScreenNeed> needs);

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
};
