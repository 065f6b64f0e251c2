#include "engine/interface/Slider.h"

#include <cmath>

namespace {
constexpr float kKnob = 48;
}

void Slider::SetSilently(float newValue) {
    newValue = std::clamp(newValue, lowest, std::max(lowest, highest));
    value = isWhole ? std::round(newValue) : newValue;
}

void Slider::SetValue(float newValue) {
    float before = value;
    SetSilently(newValue);
    if (value != before) onChange(value);
}

void Slider::OnTouchMove(Vector2 screen) {
    float size = Rect().Size().x, run = size - kKnob;
    if (run <= 0) return;
    run *= Rect().ScreenSize().x / size;  // a panel may be drawn smaller
    float share = (screen.x - Rect().ScreenCenter().x) / run + 0.5f;
    SetValue(lowest + glm::clamp(share, 0.0f, 1.0f) * (highest - lowest));
}

void Slider::Draw(Painter& painter, Vector2 size) {
    float run = size.x - kKnob, x = (Share() - 0.5f) * run;
    painter.Box({0, 0}, {size.x, 18}, 9, Color::Hex(0xC3D2EC));
    float filled = x + size.x / 2;
    painter.Box({(filled - size.x) / 2, 0}, {filled, 18}, 9, {0x8BF0C6, 0x2FC99A});
    painter.Shadow({x, 4}, Vector2(kKnob), kKnob / 2, 10, 0.3f);
    painter.Disc({x, 0}, kKnob, {0xFFFFFF, 0xDCE9FD, 3, 0xFFFFFF});
}
