// Shows some things and hides others while the player stands in its zone.
#pragma once
#include <vector>

#include "engine/Parts.h"
#include "engine/Physics.h"
#include "services/MervikVibration.h"

class OpenWhenCollide final : public Component {
public:
    std::vector<OwnRef<SceneObject>> opens, closes;

    void OnZoneEnter(Collider& other) override {
        if (other.Layer() != Layer::Player) return;
        Switch(true);
        MervikVibration::VibrateSoft();
    }
    void OnZoneLeave(Collider& other) override {
        if (other.Layer() == Layer::Player) Switch(false);
    }

private:
    void Switch(bool isOpen) {
        for (auto& object : opens) SetShown(object, isOpen);
        for (auto& object : closes) SetShown(object, !isOpen);
    }
};
