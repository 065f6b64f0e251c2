// Holds what a pet has caught, wherever the pet turns its head. Hidden while it is empty.
#pragma once
#include "people/PetFigure.h"

// It goes along with the pet, and looks for the head itself only where there is a picture to see it in.
class PetMouth final : public Drawable {
public:
    OwnRef<PetFigure> pet;

    void Draw(SceneRenderer&) override {
        Matrix4 mouth = pet->Places().mouth;
        Object().SetPosition(mouth[3]);
        Object().SetRotation(LookAlong(mouth[2], mouth[1]));
    }
};
