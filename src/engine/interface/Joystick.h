// Steers the player. It comes to where the thumb goes down and follows it; keys and gamepads move the same
// handle. Taps on the world behind it get through.
#pragma once
#include "engine/interface/Widget.h"

class Joystick final : public Widget {
public:
    static constexpr float kReach = 76;  // units: how far the handle moves from the middle

    // 0 to 1 each, or -1 to 1 for the two directions; up is plus.
    float HandleDistance() const { return glm::length(Handle()); }
    float Horizontal() const { return Handle().x; }
    float Vertical() const { return Handle().y; }
    // Lets go, until a thumb on the glass moves again: the end of a touch may have got lost.
    void Reset();
    Vector2 RestingPlace() const;  // of its middle, while nobody touches it
    bool hasArrows = true;

    void Draw(Painter& painter, Vector2 size) override;
    void Arrange() override;
    bool CatchesTouch() const override { return true; }
    bool TakesTouch() const override { return true; }
    bool LetsTapsThrough() const override { return true; }
    bool HoldsDrag() const override { return true; }
    void OnTouchDown(Vector2 screen) override;
    void OnTouchMove(Vector2 screen) override;
    void OnTouchUp(Vector2 screen, bool isInside) override { Reset(); }
    void OnHidden() override { Reset(); }

private:
    Vector2 Handle() const;

    Vector2 middle{0}, thumb{0};  // the thumb from the middle, y up, 0 to 1
    Vector2 shownMiddle{0}, shownHandle{0};
    float strength = 0.5f;  // how clearly it shows
    bool isHeld = false;
};
// Covers the lower part of the picture, below all else of the canvas.
Joystick& MakeJoystick(SceneObject& canvas);
