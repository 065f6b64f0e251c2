// Shrinks what is laid out for a phone where a squarer screen has less room for it.
#pragma once
#include "engine/interface/Screen.h"
#include "engine/interface/Widget.h"

class FitsScreen final : public Widget {
public:
    // The room that it takes on an upright screen and on one that lies on its side.
    Vector2 upright{0}, lying{0};

    void Arrange() override {
        Vector2 room = Screen::SafeSize() / (Screen::IsPortrait() ? upright : lying);
        float scale = std::min({1.0f, room.x, room.y});
        if (Object().LocalScale().x != scale) Object().SetLocalScale(Vector3(scale));
    }
};
