#include "vet/floor/patients/babyAnimalMovement.h"

#include "engine/Clock.h"
#include "services/Pool.h"

void babyAnimalMovement::OnAfterFrame() {
    constexpr size_t kLongestTrail = 40;  // footprints: a baby that has to wait doesn't fall further behind
    constexpr float kCatchesUp = 12;      // share of the way, a second
    constexpr float kThere = 0.01f;       // metres
    if (!mother) return;
    if (mother->Moves() != seenMoves || trail.empty()) {
        seenMoves = mother->Moves();
        trail.push_back({mother->Position(), mother->Rotation()});
    }
    if (trail.size() > (move ? 1 : kLongestTrail)) trail.erase(trail.begin());
    if (!move) return;

    const Footprint& next = trail.front();
    Vector3 way = next.place + offset - Object().Position();
    if (trail.size() == 1 && glm::dot(way, way) < kThere * kThere) return;
    float share = glm::min(1.0f, float(Clock::Get().FrameSeconds()) * kCatchesUp);
    Object().SetPosition(Object().Position() + way * share);
    if (Object().Rotation() != next.rotation) Object().SetRotation(next.rotation);
    // Its mother grows small in the door on her way home.
    if (Vector3 size = mother->Scale(); Object().LocalScale() != size) Object().SetLocalScale(size);
}

void babyAnimalMovement::SendPool() {
    mother = nullptr;
    offset = Vector3(0);
    move = false;
    trail.clear();
    Object().SetLocalScale(1);
    Pool::GiveBack(&Object());
}
