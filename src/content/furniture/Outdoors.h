// The street in front of the hospital and what grows and stands beside it.
#pragma once
#include "content/furniture/Shapes.h"

// All flat pieces end at height 0 or just above; `size` is width along x and depth along z.
Model Street(float length, float width = 6);  // with a dashed middle line
Model Pavement(Vector2 size);                 // slabs and a kerb on the south side
Model Lawn(Vector2 size);
Model Crossing(float length, float width);  // white stripes, along z

Model Tree(int shape = 0);  // 0 round, 1 tall, 2 blossoming
Model Hedge(float length);  // along x
Model FlowerBed(float length);
Model Daisies();  // a round patch of the lawn
Model StreetLamp();
Model Bench();
Model TrafficCone();
Model Bollard();
// Cars drive towards +z; 1.8 wide, 3.6 long.
Model Car(Color color);
Model Ambulance(bool lightsOn = false);
