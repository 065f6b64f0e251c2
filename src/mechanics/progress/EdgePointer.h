// Leads players to what a lesson asks for: while the place is out of sight, its arrow waits at the edge of
// the screen and points the way. Of several only the first does.
#pragma once
#include "engine/Component.h"

class EdgePointer final : public Component {
public:
    void Lead() { isLeading = true; }  // until it is hidden

    void OnHidden() override;
    void OnFrame() override;

private:
    bool WaitsAtEdge(bool isOutOfSight);

    static inline const EdgePointer* atEdge = nullptr;
    bool isLeading = false;
    Vector3 aside{0};  // from the place to where the arrow is drawn
    Quaternion turn{1, 0, 0, 0};
};
