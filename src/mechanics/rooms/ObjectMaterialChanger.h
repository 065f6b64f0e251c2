// Gives something that a room keeps, whatever its furniture, the colours of the chosen card.
#pragma once
#include <string>
#include <utility>
#include <vector>

#include "engine/Component.h"
#include "engine/drawing/Material.h"

class ModelView;

class ObjectMaterialChanger final : public Component {
public:
    using NamedMaterial = std::pair<std::string, SharedMaterial>;  // by the names of the model

    Ref<ModelView> meshRenderer;
    std::vector<std::vector<NamedMaterial>> materialLists;  // by card

    void SetObjectMaterial(int selection);
};
