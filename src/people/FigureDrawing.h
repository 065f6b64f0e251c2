// Puts a person together from rounded parts, anew each frame: 20 to 35 parts, no other cost.
#pragma once
#include "engine/drawing/Model.h"
#include "people/FigureLook.h"
#include "people/FigureMotion.h"

// Adds the parts to `into`. `place` is the floor below the figure, which faces the place's z axis.
void DrawFigure(const FigureLook& look, const FigureMotion& motion, const Matrix4& place, Model& into);
// Somebody who poses for a photo, towards the light, so many seconds after taking the pose.
Model PosedFigure(const FigureLook& look, Pose pose = Pose::Stand, float seconds = 0);
// The skeleton that an electric shock shows.
void DrawBones(const FigureLook& look, const FigureMotion& motion, const Matrix4& place, Model& into);
