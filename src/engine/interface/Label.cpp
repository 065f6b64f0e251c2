#include "engine/interface/Label.h"

TextStyle Label::StyleFor(float width) const {
    TextStyle fitted = style;
    if (width <= 0) return fitted;
    if (wraps)
        fitted.width = width;
    else if (text.find('\n') == std::string::npos)
        fitted.size = FittingSize(text, style, width);
    return fitted;
}

void Label::Draw(Painter& painter, Vector2 size) {
    if (text.empty()) return;
    static TextLayout layout;
    TextStyle fitted = StyleFor(size.x);
    layout.Arrange(text, fitted);
    painter.Text({(style.align - 0.5f) * size.x, 0}, layout, fitted);
}
