#include "people/MakingWay.h"

#include <algorithm>

#include "engine/Clock.h"

namespace {
constexpr float kNear = 1.1f, kStep = 0.36f, kFarthest = 0.5f;  // metres
constexpr float kGlide = 8;                                     // share of the way aside, a second
constexpr float kWalks = 0.3f;                                  // metres a second
}  // namespace

std::vector<MakingWay::Seen> MakingWay::now, MakingWay::before;
double MakingWay::pictureAt = 0;

void MakingWay::BeginPicture() {
    constexpr double kFresh = 0.3;  // seconds: nobody looked for longer
    double time = Clock::Get().GameSeconds();
    if (time == pictureAt) return;
    std::swap(now, before);
    now.clear();
    if (time < pictureAt || time - pictureAt > kFresh) before.clear();
    pictureAt = time;
}

// Both must agree on whose right side counts, or they would step the same way.
Vector3 MakingWay::AwayFrom(const Walker& me, const Seen& other) const {
    const Walker& them = other.walker;
    float distance = glm::distance(Flat(me.place), Flat(them.place));
    if (distance >= kNear || std::max(me.speed, them.speed) < kWalks) return Vector3(0);
    bool isSimilar = std::abs(me.speed - them.speed) < 0.5f;
    bool iLead = isSimilar ? this < other.who : me.speed > them.speed;
    Vector3 heading = iLead ? me.heading : them.heading, right(heading.z, 0, -heading.x);
    float closeness = glm::smoothstep(0.0f, 1.0f, 1 - distance / kNear);
    return right * (iLead ? 1.0f : -1.0f) * closeness * kStep * (them.yields ? 1.0f : 1.6f);
}

Vector3 MakingWay::Read(const Walker& me, float seconds) {
    if (seconds <= 0) return aside;  // the game stands still
    BeginPicture();
    now.push_back({this, me});
    Vector3 wanted(0);
    if (me.yields)
        for (const Seen& other : before)
            if (other.who != this) wanted += AwayFrom(me, other);
    if (float length = glm::length(wanted); length > kFarthest) wanted *= kFarthest / length;
    return aside += (wanted - aside) * std::min(1.0f, seconds * kGlide);
}
