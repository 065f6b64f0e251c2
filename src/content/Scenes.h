// All scenes of the game, by number and name.
#pragma once

void RegisterScenes();
