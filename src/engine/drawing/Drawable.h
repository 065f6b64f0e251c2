// A component that is part of the picture while it is shown.
#pragma once
#include <span>

#include "engine/SceneObject.h"
#include "engine/drawing/SceneRenderer.h"

class Drawable : public Component {
public:
    Drawable() = default;
    Drawable(const Drawable& other) : Component(other) {}  // the copy joins the picture when it is shown

    virtual void Draw(SceneRenderer& renderer) = 0;

    void OnShown() override;
    void OnHidden() override;

    // In no order: the depth of the picture sorts them.
    static std::span<Drawable* const> AllShown();

private:
    size_t place = 0;  // in the list of all shown
};
