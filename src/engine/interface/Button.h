// Can be pressed. Its images catch the touch; one that lets touches through leaves them to what lies behind.
#pragma once
#include "engine/Event.h"
#include "engine/interface/Widget.h"

class Button : public Widget {
public:
    Event<> onClick;
    // A button that can't be pressed is grey; the label on it tells why.
    bool isClickable = true;
    // For half a second after it has come up it can't be pressed: its window may open under a thumb that was
    // meant for the game.
    bool waitsAtFirst = false;
    void WaitAnew();  // what it pays for has changed: a second tap isn't meant for that
    bool CanBePressed() const;

    // Replaces all listeners.
    void SetClick(Ref<Living> owner, Event<>::Handler handler) {
        onClick.Clear();
        onClick.Add(owner, std::move(handler));
    }
    // As a player would; false when it is hidden or can't be pressed.
    bool Press();

    void Draw(Painter& painter, Vector2 size) override;
    void Arrange() override { Rect().grey = CanBePressed() ? 0 : 1; }
    bool TakesTouch() const override { return true; }
    void OnTouchDown(Vector2 screen) override { isHeld = CanBePressed(); }
    void OnTouchUp(Vector2 screen, bool isInside) override;
    void OnShown() override { WaitAnew(); }
    void OnHidden() override { isHeld = false, Rect().pop = 1; }

private:
    bool isHeld = false;
    double shownAt = 0;  // game seconds
    float bounce = 0;    // runs from 1 to 0 after a press
};
