#include "mechanics/rooms/StagePaint.h"

#include <algorithm>

#include "engine/drawing/ModelView.h"

namespace {
void Recolor(const std::vector<SharedMaterial>& materials, const std::vector<Color>& colors) {
    for (size_t i = 0; i < std::min(materials.size(), colors.size()); i++) materials[i]->color = colors[i];
}
}  // namespace

void StagePaint::Show(const StageLook& look) const {
    for (size_t i = 0; i < std::min(floorMesh.size(), look.floorMaterials.size()); i++)
        floorMesh[i]->SetSharedMaterial(floorPart, look.floorMaterials[i]);
    for (const Ref<ModelView>& rug : rugMeshes)
        for (size_t i = 0; i < std::min(std::size(rugParts), look.rugMaterials.size()); i++)
            rug->SetSharedMaterial(rugParts[i], look.rugMaterials[i]);
    if (doorMaterial) doorMaterial->color = look.doorColor;
    Recolor(wallBodyMaterials, look.wallBodyColors);
    Recolor(wallLowerMaterials, look.wallLowerColors);
}
