// A shelf that fills with one kind of emergency kit. Standing still before it for a moment takes one, in
// exchange for a kit of another kind.
#pragma once
#include <cstdint>

#include "engine/Component.h"
#include "engine/SceneObject.h"

class EmergencyItemStation final : public Component {
public:
    enum class ItemType : int32_t { Item0, Item1, Item2 };  // against poison, a heart attack, fire

    ItemType type{};
    Ref<SceneObject> takePoint;   // shown while kits can be had
    bool firstItemGived = false;  // since the wave began

    void SetActiveStation(bool active);
};
