// Somebody who walks about, stands a while, and walks on: brings life into a hall. Others who stroll there
// are left some room.
#pragma once
#include <vector>

#include "engine/Component.h"

class Stroller final : public Component {
public:
    std::vector<Vector3> places;  // where there is something to see

    void OnStarted() override { Run(Stroll()); }

private:
    Routine Stroll();
    bool IsSomebodyThere(Vector3 place) const;

    Vector3 goal{0};
};
