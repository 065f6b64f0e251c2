// Chooses the rich visitor: each of them comes in turn, on the floor and on the panel.
#pragma once
#include <span>
#include <vector>

#include "engine/SceneObject.h"
#include "people/FigureLook.h"

class VIPSelector final : public Component {
public:
    std::span<const FigureLook> VIPModels;
    std::vector<Ref<SceneObject>> VIPPanelModels;  // a picture of each
    int count = 0;                                 // of visits since the hospital was opened

    const FigureLook& SelectRandomVIP();
};
