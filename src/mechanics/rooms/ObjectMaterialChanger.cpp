#include "mechanics/rooms/ObjectMaterialChanger.h"

#include "engine/drawing/ModelView.h"

void ObjectMaterialChanger::SetObjectMaterial(int selection) {
    if (!meshRenderer || selection < 0 || selection >= int(materialLists.size())) return;
    for (const auto& [part, material] : materialLists[size_t(selection)])
        meshRenderer->SetSharedMaterial(part, material);
}
