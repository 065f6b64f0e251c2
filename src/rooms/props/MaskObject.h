// Something see-through that lies over all that is see-through behind it, such as a tent full of fog. Without
// it only the nearest of them would show.
#pragma once
#include "engine/SceneObject.h"
#include "engine/drawing/ModelView.h"

class MaskObject final : public Component {
public:
    static constexpr int kRenderOrder = 3002;

    void OnStarted() override {
        if (auto* view = Object().Get<ModelView>()) view->OwnMaterial("").renderOrder = kRenderOrder;
    }
};
