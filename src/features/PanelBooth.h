// A booth in the hall with a panel of its own.
#pragma once
#include "mechanics/screen/PanelSpot.h"

// The camera shows it when it comes, and an arrow waits there until the player has been inside.
class PanelBooth : public PanelSpot {
public:
    Ref<SceneObject> cabinObject;  // from the scene; pops up when the camera gets there

protected:
    Routine Introduce(float arrowHeight = 1);  // metres
    virtual void DrawAttention() = 0;
};
