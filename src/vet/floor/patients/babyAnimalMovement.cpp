#include "vet/floor/patients/babyAnimalMovement.h"

#include "engine/Clock.h"
#include "services/Pool.h"

void babyAnimalMovement::OnAfterFrame() {
    constexpr size_t kLongestTrail = 40;  // footprints: a baby that has to wait doesn't fall further behind
    constexpr float kCatchesUp = 12;      // share of the way, a second
    if (!mother) return;
    trail.push_back({mother->Position(), mother->Rotation()});
    if (!move && trail.size() <= kLongestTrail) return;

    Footprint next = trail.front();
    trail.erase(trail.begin());
    if (!move) return;
    float share = glm::min(1.0f, float(Clock::Get().FrameSeconds()) * kCatchesUp);
    Object().SetPosition(glm::mix(Object().Position(), next.place + offset, share));
    Object().SetRotation(next.rotation);
    Object().SetLocalScale(mother->Scale());  // who goes home grows small in the door
}

void babyAnimalMovement::SendPool() {
    mother = nullptr;
    offset = Vector3(0);
    move = false;
    trail.clear();
    Object().SetLocalScale(1);
    Pool::GiveBack(&Object());
}
