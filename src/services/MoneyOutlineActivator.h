// Chooses how money on the floor is outlined on this device.
#pragma once
#include <vector>

#include "engine/SceneObject.h"

class MoneyOutlineActivator : public Component {
public:
    Ref<SceneObject> AndroidVfx, iOSVfx;
    std::vector<Ref<SceneObject>> outlineList;  // too dear for phones of this kind

    void MoneyOutlineCheck() const {
        for (auto& outline : outlineList)
            if (outline) outline->Hide();
        if (iOSVfx) iOSVfx->Hide();
        if (AndroidVfx) AndroidVfx->Show();
    }
};
