// Ways around walls and furniture.
#pragma once

class Navigation {
public:
    static Navigation& Get();
    void MoveAgents();  // once a frame
    void Forget();
};
