// A value that is set by dragging a knob along a bar.
#pragma once
#include "engine/Event.h"
#include "engine/interface/Widget.h"

class Slider final : public Widget {
public:
    Event<float> onChange;
    float lowest = 0, highest = 1;
    bool isWhole = false;  // whole numbers only
    bool isClickable = true;

    float Value() const { return value; }
    void SetValue(float newValue);
    void SetSilently(float newValue);

    void Draw(Painter& painter, Vector2 size) override;
    bool CatchesTouch() const override { return true; }
    bool TakesTouch() const override { return isClickable; }
    bool HoldsDrag() const override { return true; }
    void OnTouchDown(Vector2 screen) override { OnTouchMove(screen); }
    void OnTouchMove(Vector2 screen) override;

private:
    float Share() const { return highest > lowest ? (value - lowest) / (highest - lowest) : 0; }

    float value = 0;
};
