// Something in a person's right hand, upright whatever the hand does: a mop, a sign. What is worn sits on the
// head and turns with it.
#pragma once
#include "people/Figure.h"

class HeldThing final : public Component {
public:
    OwnRef<Figure> figure;
    bool isWorn = false;
    Vector3 place{0};  // from the hand, or from the top of the head

    void OnAfterFrame() override;
};
