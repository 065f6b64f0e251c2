// A switch that is on or off. It shows so by place and sign, not by colour alone.
#pragma once
#include "engine/Event.h"
#include "engine/interface/Widget.h"

class Toggle final : public Widget {
public:
    Event<bool> onChange;
    bool isClickable = true;

    bool Value() const { return value; }
    void SetValue(bool newValue) {
        if (value == newValue) return;
        value = newValue;
        onChange(value);
    }
    void SetSilently(bool newValue) { value = newValue; }

    void Draw(Painter& painter, Vector2 size) override;
    bool CatchesTouch() const override { return true; }
    bool TakesTouch() const override { return isClickable; }
    void OnTouchUp(Vector2 screen, bool isInside) override {
        if (isInside) SetValue(!value);
    }

private:
    bool value = false;
    float slide = -1;  // where the knob shows: 0 off, 1 on; below 0 nowhere yet
};
