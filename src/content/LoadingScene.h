// The first scene: a picture while the game finds out where the player was last.
#pragma once

void BuildLoadingScene();
