// Hides other things while it is shown: the bare walls of a room that wasn't bought yet, or
// the furniture of a lower level.
#pragma once
#include <vector>

#include "engine/SceneObject.h"

class TakesPlaceOf final : public Component {
public:
    explicit TakesPlaceOf(std::vector<Ref<SceneObject>> others) : others(std::move(others)) {}

    void OnShown() override { ShowOthers(false); }
    void OnHidden() override { ShowOthers(true); }

private:
    void ShowOthers(bool shown) {
        for (Ref<SceneObject> other : others)
            if (other) other->SetActive(shown);
    }

    std::vector<Ref<SceneObject>> others;
};
