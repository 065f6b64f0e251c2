// Ways around walls and furniture.
#pragma once
#include "engine/UprightShape.h"

class Navigation {
public:
    static Navigation& Get();
    void MoveAgents();  // once a frame
    void Block(const UprightShape& wall) {}
    void Unblock(const UprightShape& wall) {}
    void Forget();
};
