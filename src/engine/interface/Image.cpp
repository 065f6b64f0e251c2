#include "engine/interface/Image.h"

#include "engine/interface/Icons.h"

void Image::Draw(Painter& painter, Vector2 size) {
    float share = fill == Fill::Horizontal ? glm::clamp(fillAmount, 0.0f, 1.0f) : 1;
    if (color.a <= 0 || share <= 0) return;  // some only catch touches
    float roundEnd = std::min(size.x, 2 * std::min(radius, size.y / 2));
    float width = std::max(size.x * share, roundEnd);
    painter.Push({.at = {(width - size.x) / 2, 0}, .tint = color});
    if (icon.empty())
        DrawPanel(painter, {width, size.y});
    else
        DrawIcon(painter, icon, {0, 0}, std::min(size.x, size.y));
    painter.Pop();
}

void Image::DrawPanel(Painter& painter, Vector2 size) const {
    if (shadow > 0)
        painter.Shadow({0, lip + shadow * 0.35f}, size, radius, shadow, shadow > 24 ? 0.45f : 0.3f);
    if (lip > 0) painter.Box({0, lip}, size, radius, lipColor);
    if (tail > 0)
        painter.Polygon({0, size.y / 2 + tail * 0.1f}, tail, 3, tail * 0.1f, paint.bottom, glm::pi<float>());
    painter.Box({0, 0}, size, radius, paint);
    if (gloss > 0)
        painter.Box({0, -size.y * 0.24f}, {size.x - 18, size.y * 0.34f}, radius * 0.65f,
                    Color::Hex(0xFFFFFF, gloss));
}
