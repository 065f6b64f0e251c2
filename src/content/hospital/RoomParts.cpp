#include "content/hospital/RoomParts.h"

#include <cmath>

#include "engine/Clock.h"
#include "engine/Tween.h"
#include "engine/drawing/ModelView.h"

const char* DoorHinge::Controller() {
    static const bool isKnown = [] {
        AnimatorController::Add({.name = "Door",
                                 .clips = {{"Shut", 0.5, false, "", {{0.4, "AnimatorClose"}}}, {"Open"}},
                                 .rules = {{"opened", 1, "Open"}, {"opened", 0, "Shut"}}});
        return true;
    }();
    return isKnown ? "Door" : "";
}

void DoorHinge::OnCreated() {
    if (!animator) return;
    Quaternion shut = Object().LocalRotation(), open = shut * FromEuler({0, openDegrees, 0});
    animator->clipEntered.Add(this, [this, shut, open](const std::string& clip) {
        LocalRotateTo(Object(), clip == "Open" ? open : shut, 0.3).With(Ease::OutQuad);
    });
}

void DoorSlide::OnCreated() {
    if (!animator) return;
    Vector3 shut = Object().LocalPosition(), open = shut + way;
    animator->clipEntered.Add(this, [this, shut, open](const std::string& clip) {
        LocalMoveTo(Object(), clip == "Open" ? open : shut, 0.3).With(Ease::OutQuad);
    });
}

const char* RunningMachine::Controller() {
    static const bool isKnown = [] {
        AnimatorController::Add({.name = "Machine",
                                 .clips = {{"Idle"}, {"Run"}},
                                 .rules = {{"operation", 1, "Run"}, {"operation", 0, "Idle"}}});
        return true;
    }();
    return isKnown ? "Machine" : "";
}

void RunningMachine::OnCreated() {
    animator = Object().Get<Animator>();
    place = Object().LocalPosition();
}

void RunningMachine::OnFrame() {
    bool runs = animator && animator->Speed() > 0 && animator->Clip() != "Idle";
    float time = float(Clock::Get().GameSeconds());
    Vector3 shake =
        runs ? Vector3(0.012f * std::sin(time * 47), 0.012f * std::abs(std::sin(time * 31)), 0) : Vector3(0);
    if (Object().LocalPosition() != place + shake) Object().SetLocalPosition(place + shake);
}

const char* BedCurtain::Controller() {
    static const bool isKnown = [] {
        AnimatorController::Add({.name = "Curtain",
                                 .clips = {{"Open"}, {"Closed"}},
                                 .rules = {{"close", 1, "Closed"}, {"close", 0, "Open"}}});
        return true;
    }();
    return isKnown ? "Curtain" : "";
}

void BedCurtain::OnCreated() {
    auto& view = *Object().Get<ModelView>();
    view.SetBlendShape(0, 100);
    Object().Get<Animator>()->clipEntered.Add(this, [this, &view](const std::string& clip) {
        float open = clip == "Open" ? 100 : 0;
        TweenValue(*this, view.BlendShape(0), open, 0.5, [&view](float now) { view.SetBlendShape(0, now); });
    });
}
