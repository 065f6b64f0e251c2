// Puts the shown children in a row, a column or a grid. Hidden ones leave no gap.
#pragma once
#include "engine/interface/Widget.h"

class Layout final : public Widget {
public:
    enum class Kind { Row, Column, Grid };

    Kind kind = Kind::Column;
    Vector2 spacing{12};
    Vector4 margin{0};          // left, top, right, bottom
    int columns = 3;            // of a grid; its cells are as large as its first child
    float align = 0.5f;         // across the direction: 0 left or top, 1 right or bottom
    bool isCentered = false;    // along the direction; else it begins at the left or top
    bool growsToFit = false;    // as long as what it holds, along its direction
    bool shrinksToFit = false;  // draws all of it smaller when there is too much for its size

    void Arrange() override;
    void OnShown() override { Arrange(); }

private:
    Vector2 Cell() const;     // of a grid
    Vector2 Content() const;  // the room that all shown children take together
    void Shrink(Vector2 content) const;
    void Place(SceneObject& child, Vector2 corner, Vector2 cell, Vector2 align) const;
};
Layout& AddLayout(SceneObject& object, Layout::Kind kind, Vector2 spacing, bool growsToFit = false);
