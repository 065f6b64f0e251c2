// Makes the sheet behind a column of buttons as high as the buttons that show.
#pragma once
#include "engine/SceneObject.h"
#include "engine/interface/UiRect.h"

class SidePanelScaler final : public Component {
public:
    Ref<SceneObject> childControlPanel;
    Ref<UiRect> backgroundRect;

    void OnFrame() override {
        constexpr float kHeights[] = {0, 184, 396, 612, 835, 1040};
        if (!childControlPanel || !backgroundRect) return;
        size_t count = 0;
        for (SceneObject* child : childControlPanel->Children())
            if (child->IsShown() && !SamePlace(child->LocalScale(), Vector3(0))) count++;
        if (count < std::size(kHeights)) backgroundRect->size.y = kHeights[count];
    }
};
