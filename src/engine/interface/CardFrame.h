// The room for a card, its first child. A card that is too large for it is shown smaller.
#pragma once
#include "engine/interface/Widget.h"

class CardFrame final : public Widget {
public:
    Vector2 margin{28, 56};  // for a title or a button that stands out

    void Arrange() override;
};
