// Draws all shown things of all loaded scenes, seen by the main camera.
#pragma once
#include "engine/drawing/SceneRenderer.h"

// `withZones` adds the outlines of all zones and walls, for developers.
void DrawWorld(SceneRenderer& renderer, int width, int height, bool withZones = false);
