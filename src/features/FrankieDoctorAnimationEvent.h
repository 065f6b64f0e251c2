// Stardust behind one of the characters: the spirit from the wheel.
#pragma once
#include <array>

#include "engine/drawing/Drawable.h"

// It comes while they walk, and what lies on the way fades. Nobody leaves any on a ride.
class FrankieDoctorAnimationEvent final : public Drawable {
public:
    void FrankTrailOpen() { isOpen = true; }
    void FrankTrailLost() { isOpen = false; }  // no more of it
    void FrankTrailClose();                    // nothing is left at once

    void OnFrame() override;
    void OnHidden() override;
    void Draw(SceneRenderer& renderer) override;

private:
    struct Star {
        Vector3 place{0};
        double leftAt = 0;  // in game time; 0: there is none
    };
    std::array<Star, 24> frankTrail;
    size_t next = 0;  // the oldest one makes room
    double lastLeftAt = 0;
    bool isOpen = false;
    Model star;
};
