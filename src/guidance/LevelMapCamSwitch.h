// The map's camera: glides from the hospital that the player has finished to the next one.
#pragma once
#include <array>

#include "engine/SceneObject.h"

// It slows down towards the island. When the player opened the map, it stays where all islands are seen.
class LevelMapCamSwitch final : public Component {
public:
    // Where the journey leads from the first hospital, the second and the third.
    enum class SwitchTo { Beauty, Vet, Medical };

    struct Glide {
        Ref<SceneObject> initialCamPos, TargetCamPos;
    };
    std::array<Glide, 3> glides;  // by `SwitchTo`
    SwitchTo isSwitchTo = SwitchTo::Beauty;
    float duration = 2;      // the higher, the faster; the way to the animals has its own pace
    bool isSwitched = true;  // clear it, and the glide begins

    void OnStarted() override;
    void OnFrame() override;

private:
    const Glide& Way() const { return glides[size_t(isSwitchTo)]; }
};
