// Common furniture of rooms and hall. Everything stands around its own centre; fronts look to the south.
#pragma once
#include "content/furniture/Beds.h"

Model Plant(float height = 0.9f, Color pot = kWhite);
Model TallPlant(const Scheme& scheme);  // a palm in a good pot
Model Cupboard(const Scheme& scheme);
Model Rug(Vector2 size, const Scheme& scheme);
inline constexpr const char *kRugEdge = "rug edge", *kRugMiddle = "rug";  // may be painted anew
Model Aquarium(const Scheme& scheme);
Model Vanity(const Scheme& scheme);  // mirror with bulbs
// The wall panel behind a bed that carries the room's emblem.
Model EmblemPanel(const Scheme& scheme, const Model& emblem, int level, bool premium, bool flat = false);
Model Diploma(const Scheme& scheme);
Model FlowerBox(const Scheme& scheme);  // along a low wall
Model BuildersBoxes();                  // stand in a room that isn't done up yet
Model BareBricks(float width);          // where the plaster came off
Model Panelling(float width);           // covers them; its rail is door paint
