// Dust that flies from a bed into a mouth while it is shown.
#pragma once
#include "engine/drawing/Drawable.h"

class DustStream final : public Drawable {
public:
    Ref<SceneObject> mouth;

    void Draw(SceneRenderer& renderer) override;
};
