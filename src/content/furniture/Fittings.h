// Common furniture of rooms and hall. Everything stands around its own centre; fronts look to the south.
#pragma once
#include "content/furniture/Beds.h"

Model Plant(float height = 0.9f, Color pot = kWhite);
Model TallPlant(const Scheme& scheme);  // a palm in a good pot
Model Desk(const Scheme& scheme);       // with computer, paper and cup
Model Chair(const Scheme& scheme);
Model Shelf(const Scheme& scheme, float width = 2.2f, int filling = 1);  // `filling` picks what stands on it
Model Cupboard(const Scheme& scheme);
Model Sofa(const Scheme& scheme);
Model Nightstand(const Scheme& scheme);
Model RoundTable(const Scheme& scheme);
Model Rug(Vector2 size, const Scheme& scheme);
Model FloorLamp(const Scheme& scheme);
Model Aquarium(const Scheme& scheme);
Model Vanity(const Scheme& scheme);  // mirror with bulbs
// The wall panel behind a bed that carries the room's emblem.
Model EmblemPanel(const Scheme& scheme, const Model& emblem, int level, bool premium, bool flat = false);
Model Diploma(const Scheme& scheme);
Model Poster(const Scheme& scheme, const Model& emblem);  // hangs; its centre is where it stands in the wall
Model FlowerBox(const Scheme& scheme);                    // along a low wall
Model Curtain(const Scheme& scheme);                      // beside a bed, along z
Model BuildersBoxes();                                    // stand in a room that isn't done up yet
Model BareBricks(float width);                            // where the plaster came off
Model Panelling(float width);                             // covers them; its rail is door paint
