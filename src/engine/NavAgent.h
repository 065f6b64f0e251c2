// Walks by itself to where it is sent, around walls and furniture but through other walkers.
//
// Switched off it leaves the object alone, so that a tween can move it into a bed.
#pragma once
#include "engine/Component.h"
#include "engine/Navigation.h"
#include "engine/SceneObject.h"

class NavAgent final : public Component {
public:
    float speed = 3.5f;          // metres a second
    float acceleration = 8;      // metres a second, each second
    bool isExploring = false;    // its owner finds out whether there is a way
    float stoppingDistance = 0;  // near enough

    // The way is known at once, and so is the remaining distance. The own position means: stop. Where no way
    // leads, it walks as near as it can and reports 0 there.
    void SetDestination(Vector3 destination);
    void Stop();
    float RemainingDistance() const { return remaining; }  // along the way; 0 without one
    bool IsWalking() const { return isWalking; }
    bool CanReachDestination() const { return way.isComplete; }
    Vector3 Destination() const { return destination; }

    void OnShown() override;
    void OnHidden() override;

private:
    friend class Navigation;
    void FindWay();
    bool ShiftEnd();
    void Measure();
    void Walk(float seconds);
    void HeedChange(const Bounds& changed);
    void Turn(Vector2 towards, float seconds);

    Vector3 destination{0}, lastPosition{0};
    Way way;
    size_t next = 0;  // the corner it walks to
    float remaining = 0, pace = 0;
    int shifts = 0;  // of the end since the way was found
    bool isWalking = false;
    Vector3 complained{1e6f};  // about this place last
};
