// Stands before what is locked: tells which level opens it, and rattles the locks.
#pragma once
#include <string>

#include "engine/SceneObject.h"

class LevelInfo final : public Component {
public:
    std::string level, extra;
    bool onlyExtraText = false, ER = false;
    Ref<SceneObject> LockParent;

    void OnZoneEnter(Collider& other) override;
    void OnZoneLeave(Collider& other) override;
    void OnHidden() override;

private:
    bool isShown = false;
};
