// Gives a piece of furniture the look of the chosen card.
#pragma once
#include "engine/Component.h"

class ObjectMaterialChanger : public Component {
public:
    void SetObjectMaterial(int selection) {}
};
