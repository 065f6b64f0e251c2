// The stork that brings a baby. It flaps its wings for as long as it is shown, and lets its legs down while
// its animator says "Land".
#pragma once
#include "engine/drawing/Drawable.h"

class StorkFigure final : public Drawable {
public:
    void Draw(SceneRenderer& renderer) override;
};
