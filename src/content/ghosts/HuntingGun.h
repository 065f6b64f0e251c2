// The player with the gun that catches ghosts.
#pragma once
#include "engine/drawing/Drawable.h"

class Figure;
class GhostAI;

// It points at what it pulls. The player's right hand holds it as far as the arm is raised, and who stands
// about turns that way. All of this is for the picture.
class HuntingGun final : public Drawable {
public:
    void OnHidden() override;
    void Draw(SceneRenderer& renderer) override;

private:
    void Aim(const SceneObject& body);

    Ref<GhostAI> target;  // also while it is swallowed
    Ref<Figure> holder;
};
