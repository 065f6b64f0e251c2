#include "engine/interface/Toggle.h"

#include "engine/Clock.h"
#include "engine/interface/Icons.h"

void Toggle::Draw(Painter& painter, Vector2 size) {
    float goal = value ? 1 : 0;
    float step = std::min(1.0f, float(Clock::Get().RealFrameSeconds()) * 16);
    slide = slide < 0 ? goal : slide + (goal - slide) * step;

    Vector2 body(std::min(size.x, 104.0f), std::min(size.y, 52.0f));
    float run = (body.x - body.y) / 2, knob = body.y - 10;
    Color top = Mix(Color::Hex(0xC9D4E8), Color::Hex(0x9BF07C), slide);
    Color bottom = Mix(Color::Hex(0xA9B8D6), Color::Hex(0x46C558), slide);
    painter.Box({0, 0}, body, body.y / 2, {top, bottom});
    DrawIcon(painter, value ? "tick" : "cross", {value ? -run : run, 0}, knob * 0.45f,
             Color::Hex(0xFFFFFF, 0.9f));
    Vector2 at((slide * 2 - 1) * run, 0);
    painter.Shadow(at + Vector2(0, 3), Vector2(knob), knob / 2, 8, 0.3f);
    painter.Disc(at, knob, {0xFFFFFF, 0xE6EEFB});
}
