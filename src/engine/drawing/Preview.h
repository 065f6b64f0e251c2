// Pictures of single models, for those who build them.
#pragma once
#include <string>

#include "engine/drawing/Model.h"

// Writes a square PNG of `size` pixels, seen from `distance` metres. At yaw 0 the camera stands in front and
// looks along z; a positive pitch looks down on it. Needs no display.
bool RenderModelPicture(const Model& model, const std::string& file, int size = 720, float yawDegrees = 25,
                        float pitchDegrees = 40, float distance = 8);
