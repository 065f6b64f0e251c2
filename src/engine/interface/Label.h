// A text inside its rectangle.
#pragma once
#include <string>
#include <string_view>

#include "engine/interface/Widget.h"

class Label : public Widget {
public:
    std::string text;
    TextStyle style;
    bool wraps = false;  // else a line that is too long is drawn smaller

    void SetText(std::string_view newText) { text = newText; }

    void Draw(Painter& painter, Vector2 size) override;

private:
    TextStyle StyleFor(float width) const;
};
