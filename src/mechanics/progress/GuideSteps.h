// The steps that lessons are made of, one line each: they point at something and wait until the player has
// done it.
//
//     if (!FirstTime("ATMTutorial")) co_return;
//     co_await StageIsFree();
//     co_await PointUntil(pad.Position(), kOverPad, [&pad] { return pad.owned; });
//
// A step gives back what it takes, also when it is cut short.
#pragma once
#include <functional>
#include <string_view>

#include "engine/Event.h"
#include "engine/SceneObject.h"
#include "mechanics/player/PlayerHold.h"

// How high an arrow hangs: before a cabin, so low that it doesn't seem to send people inside; over what one
// stands on to buy or bring, over the ring of some work, which has a bubble above it, and over a shelf with
// the picture of what lies in it.
inline constexpr float kBeforeCabin = 0.4f, kOverPad = 1.5f, kOverRing = 2.75f, kOverShelf = 3.6f;

class GuideArrow {
public:
    GuideArrow(Vector3 place, float lift);
    ~GuideArrow();
    GuideArrow(const GuideArrow&) = delete;
    void Invite();  // it points at something that can wait, and teaches nothing
    static bool IsTeaching() { return lessons > 0; }  // the player should do something now

private:
    static inline int lessons = 0;
    bool isLesson = true;
    Ref<SceneObject> arrow;  // none where no pool has arrows
};

// Tested now and then, as it may take the player minutes.
Routine PointUntil(Vector3 place, float lift, std::function<bool()> isDone);
// Points at something that can wait.
Routine InviteUntil(Vector3 place, float lift, std::function<bool()> isDone);

// True once a profile.
bool FirstTime(std::string_view key);
bool FirstTimeHere(std::string_view name);  // each hospital has its own first time

// Keeps the player on the spot until it goes. The joystick stays on the screen; with a `ScreenHold` it
// leaves.
class StandStill {
public:
    StandStill();
    ~StandStill();
    StandStill(const StandStill&) = delete;

private:
    PlayerHold hold;
};

// No level-up, nobody at work, and the camera has nothing to show.
Routine StageIsFree();
// Doesn't call players away from what they are doing, nor in the moment in which they finish.
Routine PlayerIsFree(double secondsAfterWork);
