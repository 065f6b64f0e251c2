// Puts a person together from rounded parts, anew each frame: 18 to 25 parts, no other cost.
#pragma once
#include "content/people/FigureLook.h"
#include "content/people/FigureMotion.h"
#include "engine/drawing/Model.h"

// Adds the parts to `into`. `place` is the floor below the figure, which faces the place's z axis.
void DrawFigure(const FigureLook& look, const FigureMotion& motion, const Matrix4& place, Model& into);
// What an electric shock shows of it.
void DrawBones(const FigureLook& look, const FigureMotion& motion, const Matrix4& place, Model& into);

// Where things go that somebody holds or wears, in the world.
struct FigurePlaces {
    Matrix4 leftHand, rightHand;
    Matrix4 leftFoot, rightFoot;  // their soles
    Matrix4 carried;              // between the hands: a stack of items begins here
    Matrix4 head;                 // top of the head: emojis, marks, thought bubbles
};
FigurePlaces PlacesOf(const FigureLook& look, const FigureMotion& motion, const Matrix4& place);
