// The picture that players see while the game starts and while a hospital opens: the staff in front of their
// house, and a bar that goes on from scene to scene.
#pragma once
#include "engine/interface/Image.h"

struct LoadingView {
    SceneObject& object;  // hide it, and all of the picture goes
    Image& bar;

    static LoadingView Make(float filled, int hospital);
};
