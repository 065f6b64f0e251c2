// Draws all shown things of all loaded scenes, seen by the main camera.
#pragma once
#include "engine/drawing/SceneRenderer.h"

void DrawWorld(SceneRenderer& renderer, int width, int height);
