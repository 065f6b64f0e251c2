// Checks that a scene has all that its classes count on. A builder that forgets something is told so with
// the object's path, before a player finds out.
#pragma once
#include <string>
#include <vector>

#include "engine/World.h"

// Of a scene that is open. Nothing is changed.
std::vector<std::string> CheckScene(const Scene& scene);
// Builds every registered scene as for a new player.
std::vector<std::string> CheckAllScenes();
