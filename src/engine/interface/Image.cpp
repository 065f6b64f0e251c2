#include "engine/interface/Image.h"

#include "engine/interface/Icons.h"

void Image::Draw(Painter& painter, Vector2 size) {
    float share = glm::clamp(fillAmount, 0.0f, 1.0f);
    if (color.a <= 0 || (fill != Fill::Whole && share <= 0)) return;  // some only catch touches
    bool isCut = share < 1 && (fill == Fill::Horizontal || fill == Fill::Vertical);
    if (isCut && fill == Fill::Horizontal && icon.empty()) {  // a bar keeps its round end
        Vector2 part(std::max(size.x * share, std::min(size.x, 2 * std::min(radius, size.y / 2))), size.y);
        painter.Push({.at = {(part.x - size.x) / 2, 0}, .tint = color});
        DrawPanel(painter, part);
        painter.Pop();
        return;
    }
    if (isCut) {
        Vector2 part =
            fill == Fill::Horizontal ? Vector2(size.x * share, size.y) : Vector2(size.x, size.y * share);
        painter.PushClip(
            (fill == Fill::Horizontal ? Vector2(part.x - size.x, 0) : Vector2(0, size.y - part.y)) / 2.0f,
            part);
    }
    painter.Push({.tint = color});
    if (!icon.empty())
        DrawIcon(painter, icon, {0, 0}, std::min(size.x, size.y));
    else if (fill == Fill::Radial && share < 1)
        painter.Pie({0, 0}, std::min(size.x, size.y), share, paint);
    else
        DrawPanel(painter, size);
    painter.Pop();
    if (isCut) painter.PopClip();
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
