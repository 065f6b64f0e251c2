#include "app/Walker.h"

#include "engine/Clock.h"
#include "engine/Input.h"
#include "engine/Navigation.h"
#include "engine/World.h"
#include "engine/drawing/CameraBrain.h"
#include "mechanics/PlayerBase.h"
#include "mechanics/RunningHospital.h"

namespace {
// The player is wider than those for whom ways are found, and may be caught at a corner. A step aside helps,
// now to the left and now to the right.
class Snag {
public:
    bool MustStepAside(Vector3 here) {
        double now = Clock::Get().GameSeconds();
        if (now < since || glm::distance(here, place) > 0.3f) place = here, since = now;
        if (now - since > 1) since = now, aside = now, side = -side;
        return now >= aside && now < aside + 0.4;
    }
    float side = 1;

private:
    Vector3 place{0};
    double since = 0, aside = -1;
} snag;
}  // namespace

PlayerBase* Walker::Player() {
    static Ref<PlayerBase> player;
    if (!player && Hospital().IsOpen()) player = World::Get().FindFirst<PlayerBase>();
    return player.Get();
}

void Walker::Stop() { Input::Steer({0, 0}); }

bool Walker::StepTowards(Vector3 place, float nearEnough) {
    PlayerBase* player = Player();
    if (!player) return false;
    Vector3 here = player->Object().Position();
    Vector3 left = Flat(place - here);
    if (glm::length(left) < nearEnough) {
        Stop();
        return true;
    }
    static Way corners;
    Navigation::Get().FindWay(here, place, corners);
    Vector3 way = left;
    // The last step to a place that others walk around is a straight one.
    constexpr float kLastStep = 1.2f;
    bool isLastStep = glm::length(left) < kLastStep && !Navigation::Get().NearestFloor(here, 0);
    for (Vector2 corner : corners.corners) {
        if (isLastStep) break;
        way = Vector3(corner.x, 0, corner.y) - Flat(here);
        if (glm::dot(way, way) > 0.01f) break;  // it stands on this one already
    }
    // The joystick points as the player sees the floor.
    Vector3 ahead{0, 0, 1};
    if (auto* camera = CameraBrain::Instance()) ahead = camera->Heading();
    Vector3 right{ahead.z, 0, -ahead.x};
    way = glm::normalize(way);
    if (snag.MustStepAside(here)) way = Vector3(way.z, 0, -way.x) * snag.side;
    float push = std::min(1.0f, std::max(0.2f, glm::length(left) * 3));  // slower before the place
    Input::Steer(Vector2(glm::dot(way, right), glm::dot(way, ahead)) * push);
    return false;
}
