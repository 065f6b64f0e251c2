// Some hospitals change their colours with every level.
#pragma once
#include <string>
#include <vector>

#include "engine/SceneObject.h"
#include "engine/drawing/Material.h"

class ModelView;

// The colours of one level.
struct StageLook {
    std::vector<SharedMaterial> floorMaterials;  // of each floor
    std::vector<SharedMaterial> rugMaterials;    // edge and middle
    Color doorColor;
    std::vector<Color> wallBodyColors, wallLowerColors;  // for each material of the walls
};

// The surfaces that wear the colours of a stage.
struct StagePaint {
    std::vector<Ref<ModelView>> floorMesh, rugMeshes;
    std::string floorPart, rugParts[2];  // names of their materials
    SharedMaterial doorMaterial;
    std::vector<SharedMaterial> wallBodyMaterials, wallLowerMaterials;

    void Show(const StageLook& look) const;
};
