// Something in a person's hand, upright whatever the hand does: a mop, a sign. A worn one sits on the
// head and turns with it.
#pragma once
#include "people/Figure.h"

// It goes along with the person, and looks for the hand itself only where there is a picture to see it in.
class HeldThing final : public Drawable {
public:
    OwnRef<Figure> figure;
    bool isWorn = false, isLeft = false;
    Vector3 place{0};  // from the hand, or from the top of the head

    void OnShown() override;
    void Draw(SceneRenderer&) override { Follow(); }

private:
    void Follow();
};
