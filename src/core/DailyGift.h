// What the daily login brings.
#pragma once
#include "engine/SceneObject.h"

// Once on each day of the player's own calendar, however often the game is opened.
class DailyGift final : public Component {
public:
    int gems = 3;

    // ---- Its parts
    Ref<SceneObject> take;      // the button; gone once the gift was taken
    Ref<SceneObject> tomorrow;  // the time until the next one, in its place

    bool IsTaken() const;
    void Take();

    void OnShown() override { Refresh(); }

private:
    void Refresh();
};
