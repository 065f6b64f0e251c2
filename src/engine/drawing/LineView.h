// A line through some points, such as a tube or a string. The points are places in the world.
#pragma once
#include "engine/drawing/Drawable.h"

class LineView final : public Drawable {
public:
    std::vector<Vector3> points;
    Color color;
    float width = 0.05f;  // metres

    void Draw(SceneRenderer& renderer) override {
        for (size_t i = 1; i < points.size(); i++) renderer.AddLine(points[i - 1], points[i], color, width);
    }
};
