// Confetti, light and ribbons for panels that celebrate.
#pragma once
#include "engine/interface/Kit.h"

class ModelPicture;

// Paper snips that rain down over the whole parent.
SceneObject& AddConfetti(SceneObject& parent, const char* name, int pieces = 70);
// Stars that fly apart each time it is shown.
SceneObject& AddBurst(SceneObject& parent, const char* name, float reach, Vector2 place = {0, 0});
// A puff of smoke each time it is shown, behind which something else can take the place.
SceneObject& AddSmoke(SceneObject& parent, const char* name, float reach, Vector2 place = {0, 0});
// Dims the scene behind a feast, and catches what is tapped beside it.
Image& AddStageLight(SceneObject& parent, Color middle, Color edge);
// The blue ribbon behind the title of a feast.
Image& AddTitleRibbon(SceneObject& parent, Vector2 size, Vector2 place);
// A photo in a white frame.
struct FramedPicture {
    Image& frame;
    ModelPicture& picture;
};
FramedPicture AddFramedPicture(SceneObject& parent, const char* name, Vector2 size, Vector2 place = {0, 0},
                               float border = 8);
