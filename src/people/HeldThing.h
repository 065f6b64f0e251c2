// Something in a person's right hand, upright whatever the hand does: a mop, a sign.
#pragma once
#include "people/Figure.h"

class HeldThing final : public Component {
public:
    OwnRef<Figure> figure;

    void OnAfterFrame() override;
};
