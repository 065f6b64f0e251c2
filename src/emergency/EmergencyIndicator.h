// An arrow at the player's feet that leads from a shelf with kits to the bed that needs one.
#pragma once
#include "engine/Component.h"
#include "engine/SceneObject.h"

class EmergencyBed;

class EmergencyIndicator final : public Component {
public:
    Ref<SceneObject> indicatorSpriteObjects;  // a child for each kit

    void SetIndicator(int kit, EmergencyBed& bed);
    void CloseIndicator() { Object().Hide(); }

private:
    Routine Follow(Ref<EmergencyBed> bed, const char* kit);
};
