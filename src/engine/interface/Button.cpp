#include "engine/interface/Button.h"

#include "engine/Clock.h"
#include "engine/interface/Interface.h"

void Button::WaitAnew() { shownAt = Clock::Get().GameSeconds(); }

// In game time a long frame counts little: half a second that the player could see.
bool Button::CanBePressed() const {
    constexpr double _interactionDelay = 0.5;
    return isClickable && (!waitsAtFirst || Clock::Get().GameSeconds() >= shownAt + _interactionDelay);
}

bool Button::Press() {
    if (!IsActive() || !CanBePressed()) return false;
    bounce = 1;
    Interface::onButton(*this);
    onClick();
    return true;
}

void Button::OnTouchUp(Vector2 screen, bool isInside) {
    bool wasHeld = std::exchange(isHeld, false);
    if (wasHeld && isInside) Press();
}

// Gives way under the thumb and springs back.
void Button::Draw(Painter& painter, Vector2 size) {
    float seconds = float(Clock::Get().RealFrameSeconds());
    UiRect& rect = Rect();
    bounce = std::max(0.0f, bounce - seconds / 0.28f);
    float spring = isHeld ? 0 : std::sin(bounce * glm::two_pi<float>()) * 0.05f * bounce;
    float goal = isHeld ? 0.93f : 1;
    rect.pop += (goal - rect.pop) * std::min(1.0f, seconds * 24) + spring * 0.5f;
}
