#include "engine/interface/Layout.h"

namespace {
Vector2 SizeOf(const SceneObject& child) {
    const UiRect* rect = child.Get<UiRect>();
    return rect ? rect->Size() * Vector2(child.LocalScale()) : Vector2(0);
}

bool TakesPart(const SceneObject& child) {
    const UiRect* rect = child.IsActiveSelf() ? child.Get<UiRect>() : nullptr;
    return rect && !rect->isFree;
}
}  // namespace

Vector2 Layout::Cell() const {
    for (SceneObject* child : Object().Children())
        if (TakesPart(*child)) return SizeOf(*child);
    return Vector2(0);
}

Vector2 Layout::Content() const {
    Vector2 sum{0}, most{0};
    int count = 0;
    for (SceneObject* child : Object().Children()) {
        if (!TakesPart(*child)) continue;
        Vector2 size = SizeOf(*child);
        sum += size, most = glm::max(most, size);
        count++;
    }
    float gaps = float(std::max(0, count - 1));
    if (kind == Kind::Row) return {sum.x + gaps * spacing.x, most.y};
    if (kind == Kind::Column) return {most.x, sum.y + gaps * spacing.y};
    int across = std::max(1, std::min(columns, count)), down = (count + across - 1) / across;
    return Vector2(float(across), float(down)) * (Cell() + spacing) - spacing;
}

void Layout::Arrange() {
    for (SceneObject* child : Object().Children())
        if (Layout* inner = TakesPart(*child) ? child->Get<Layout>() : nullptr; inner && inner->growsToFit)
            inner->Arrange();  // its size counts here
    Vector2 content = Content(), cell = kind == Kind::Grid ? Cell() : Vector2(0);
    if (shrinksToFit) Shrink(content);
    UiRect& rect = Rect();
    if (growsToFit) {
        if (kind == Kind::Row)
            rect.size.x = content.x + margin.x + margin.z;
        else
            rect.size.y = content.y + margin.y + margin.w;
    }
    Vector2 room = rect.Size() - Vector2(margin.x + margin.z, margin.y + margin.w);
    // The upper left corner of what is free, from the pivot, y up.
    Vector2 corner = Vector2(-rect.pivot.x, 1 - rect.pivot.y) * rect.Size() + Vector2(margin.x, -margin.y);
    Vector2 next = corner;
    if (kind != Kind::Column && (isCentered || kind == Kind::Grid)) next.x += (room.x - content.x) / 2;
    if (kind != Kind::Row && isCentered) next.y -= (room.y - content.y) / 2;

    float left = next.x;
    int number = 0;
    for (SceneObject* child : Object().Children()) {
        if (!TakesPart(*child)) continue;
        Vector2 size = SizeOf(*child);
        if (kind == Kind::Row) {
            Place(*child, next, {size.x, room.y}, {0, align});
            next.x += size.x + spacing.x;
        } else if (kind == Kind::Column) {
            Place(*child, next, {room.x, size.y}, {align, 0});
            next.y -= size.y + spacing.y;
        } else {
            Place(*child, next, cell, {0.5f, 0.5f});
            next.x += cell.x + spacing.x;
            if (++number % std::max(1, columns) == 0) next = {left, next.y - cell.y - spacing.y};
        }
    }
}

void Layout::Shrink(Vector2 content) const {
    Vector2 room = Rect().Size();
    float scale =
        kind == Kind::Row ? room.x / std::max(room.x, content.x) : room.y / std::max(room.y, content.y);
    if (Object().LocalScale().x != scale) Object().SetLocalScale({scale, scale, 1});
}

// Into a cell whose upper left corner is given.
void Layout::Place(SceneObject& child, Vector2 corner, Vector2 cell, Vector2 share) const {
    UiRect& rect = *child.Get<UiRect>();
    Vector2 size = SizeOf(child);
    Vector2 free = (cell - size) * share;
    Vector2 pivot = corner + Vector2(free.x, -free.y) + Vector2(rect.pivot.x, rect.pivot.y - 1) * size;
    rect.Fit();
    Vector3 now = child.LocalPosition();
    if (Vector2(now) != pivot) child.SetLocalPosition({pivot, now.z});
}

Layout& AddLayout(SceneObject& object, Layout::Kind kind, Vector2 spacing, bool growsToFit) {
    Layout& layout = object.Add<Layout>();
    layout.kind = kind, layout.spacing = spacing, layout.growsToFit = growsToFit;
    return layout;
}
