// Notes that stream into a target as long as this is shown: a dense stream from above, two thin ones from the
// sides.
#pragma once
#include "engine/SceneObject.h"

class MagnetMoneyAnim final : public Component {
public:
    Ref<SceneObject> moneyTarget, spawnPoint;
    float animationSpeed = 1;

    void OnShown() override;

private:
    struct Source {
        double wait;       // seconds before each note
        Vector2 from, to;  // notes start anywhere between, seen from the spawn point
    };
    static const Source kSources[3];

    Routine Stream(const Source& source);
    void Throw(Vector2 from);
};
