// Draws all shown things of all loaded scenes, seen by the main camera, in the size that `Screen` knows.
#pragma once
#include "engine/drawing/SceneRenderer.h"

// `withZones` adds the outlines of all zones and walls, for developers.
void DrawWorld(SceneRenderer& renderer, bool withZones = false);
