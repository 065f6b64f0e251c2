// A part of the floor that is better seen from another place: the camera steps aside or back as long as the
// player is there.
#pragma once
#include "engine/Component.h"

class CameraChanger final : public Component {
public:
    static constexpr float kLeaveAlone = -1;

    float changeValue = 0;         // metres to the right
    float distance = kLeaveAlone;  // from the player

    void OnZoneEnter(Collider& other) override;
    void OnZoneLeave(Collider& other) override;

private:
    void Change(float aside, float newDistance) const;

    bool isIn = false;
};
