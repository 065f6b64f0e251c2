// A dog or a cat in a scene. It walks by itself when its object moves.
#pragma once
#include "content/people/Pet.h"
#include "content/people/StepMeter.h"
#include "engine/drawing/Drawable.h"

class PetFigure final : public Drawable {
public:
    explicit PetFigure(const PetLook& look = {}) : look(look) {}

    void OnCreated() override;
    void Draw(SceneRenderer& renderer) override;

    PetLook look;
    PetMotion motion;

private:
    StepMeter steps;
};
