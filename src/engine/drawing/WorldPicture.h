// Draws all shown things of all loaded scenes, seen by the main camera, in the size that `Screen` knows.
#pragma once
#include "engine/drawing/SceneRenderer.h"

class Painter;

// The painter adds what is written on the floor. `withZones` adds the outlines of all zones and walls, for
// developers.
void DrawWorld(SceneRenderer& renderer, Painter& painter, bool withZones = false);
