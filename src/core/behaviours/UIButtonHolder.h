// A frame that shows only while there is something in it.
#pragma once
#include <vector>

#include "engine/interface/Image.h"

namespace Quillon::Utility {

class UIButtonHolder final : public Component {
public:
    void OnCreated() override {
        _imageComponent = Object().Get<Image>();
        for (SceneObject* child : Object().Children()) _sceneObjects.push_back(child);
        OnFrame();
    }
    void OnFrame() override {
        bool isNeeded = false;
        for (auto& object : _sceneObjects) isNeeded |= object && object->IsShown();
        if (_imageComponent) _imageComponent->SetOn(isNeeded);
    }

private:
    std::vector<Ref<SceneObject>> _sceneObjects;
    Ref<Image> _imageComponent;
};

}  // namespace Quillon::Utility
