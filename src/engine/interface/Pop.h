// Lets a card grow into view, and shrink out of it. Only the picture moves: for the game it is there at once.
#pragma once
#include "engine/interface/Widget.h"

class Pop final : public Widget {
public:
    // Shows `whole`, also while it is still closing.
    void Open(SceneObject& whole) const;
    // Hides it once the card has shrunk.
    void Close(SceneObject& whole);

    void Arrange() override;
    void OnShown() override;
    void OnHidden() override;

private:
    double since = 0;  // real time
    bool isClosing = false;
};
