// Lets a card grow into view, and shrink out of it. Only the picture moves: for the game it is there at once.
#pragma once
#include "engine/interface/Widget.h"

class Pop final : public Widget {
public:
    // Hides `whole` when the picture is gone; at once where nothing is drawn.
    void Close(SceneObject& whole);

    void Arrange() override;
    void OnShown() override;
    void OnHidden() override;

private:
    double since = 0;  // real time
    bool isClosing = false;
};

// Makes a card smaller where the picture is too low or narrow for it.
class FitScreen final : public Widget {
public:
    Vector2 margin{28, 56};  // for a title or a button that stands out

    void Arrange() override;
};
