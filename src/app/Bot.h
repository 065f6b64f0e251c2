// A player that plays by itself: goes where work, money and the next purchase are.
#pragma once
#include <optional>

#include "engine/Component.h"

// Looks around now and then. It finishes what it began, then does the first errand of its list that there is.
// Else it strolls.
class Bot final : public Component {
public:
    using Errand = std::optional<Vector3> (*)(Vector3 here);  // where to stand; none: nothing to do

    void OnFrame() override;

private:
    void ChoosePlace();

    Errand errand = nullptr;
    Vector3 place{0};
    double nextLook = 0, strollEnds = 0, errandEnds = 0;  // game time
};
