// Something that is gone at the end of its clip.
#pragma once
#include "engine/SceneObject.h"

class ClosedAnimationEvent : public Component {
public:
    void Closed() { Object().Hide(); }
};
