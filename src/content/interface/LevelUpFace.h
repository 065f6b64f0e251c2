// The screen of a level-up: what the level opens at the top, what it pays below.
#pragma once
#include <functional>
#include <string>

#include "engine/interface/Kit.h"

class LevelUpBase;
class ModelPicture;

struct LevelUpNews {
    std::string title, name;
    std::function<void(ModelPicture& picture)> show;
};
struct LevelUpFace {
    SceneObject& items;   // a row for more that is new
    SceneObject& prizes;  // a row
};
SceneObject& MakeLevelUpCanvas();  // hidden; the panel belongs on it
LevelUpFace AddLevelUpFace(LevelUpBase& panel, const LevelUpNews& news);
Label& AddLevelPrize(SceneObject& row, const char* name, const char* icon);
