// Holds what a pet has caught, wherever the pet turns its head. Hidden while it is empty.
#pragma once
#include "people/PetFigure.h"

class PetMouth final : public Component {
public:
    OwnRef<PetFigure> pet;

    void OnAfterFrame() override {
        Matrix4 mouth = pet->Places().mouth;
        Object().SetPosition(mouth[3]);
        Object().SetRotation(LookAlong(mouth[2], mouth[1]));
    }
};
