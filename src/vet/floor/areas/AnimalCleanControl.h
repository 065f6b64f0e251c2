// How clean a pet is, and what it wears home from its bath.
#pragma once
#include "engine/SceneObject.h"

class PetFigure;

class AnimalCleanControl final : public Component {
public:
    OwnRef<PetFigure> figure;
    OwnRef<SceneObject> dirty;  // the smell around it

    void DirtyAnimal();  // and nothing else is wrong with it
    void CleanAnimal();
    void WearUp();  // one of three things
    void CloseWear();

    void OnHidden() override;  // the next owner brings a pet like any other
};
