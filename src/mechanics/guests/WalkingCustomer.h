// Somebody who walks to a flag of their own. They have arrived when they touch that flag, whatever the way
// says, and glide the last bit onto it.
//
//     co_await patient->MoveToPoint(bed, -1);
//     if (!patient || !patient->IsActive()) co_return;  // sent away meanwhile
#pragma once
#include <array>
#include <optional>

#include "engine/Component.h"
#include "engine/SceneObject.h"

class NavAgent;

class WalkingCustomer : public Component {
public:
    bool destinationReached = true;
    bool goingCheckPoint = false;  // on the next arrival they walk straight on
    bool blocked = false;          // just arrived: for one more physics step
    Ref<SceneObject> destination;  // the pooled flag of this walk
    Ref<NavAgent> agent;
    OwnRef<SceneObject> exitPoint;
    float savedSpeed = 0;

    // Starts a walk and ends when they arrive, or are taken out of play. Whoever waits does so in a routine
    // of their own, so a line that moves up meanwhile only makes the wait longer. With -1 they turn as the
    // point does; else towards `lookAt`, or the last direction given.
    Routine MoveToPoint(Ref<SceneObject> point, int reachDestinationSetRotPos,
                        std::optional<Vector3> lookAt = {});
    // The same without a wait.
    void WalkTo(const SceneObject& point, int reachDestinationSetRotPos, std::optional<Vector3> lookAt = {});
    // The same, but around others: past these places first, without a stop.
    void WalkAround(std::array<Vector3, 2> corners, const SceneObject& point);
    // A step to the side without a walk. Who is still on the way isn't drawn along.
    void SlideTo(const SceneObject& point);
    void ChangeMovePoint();  // calls the walk off, with every routine of theirs

    void ChangeAgentSpeed(float speedValue, bool save);
    virtual void GetDefaultSpeed() {}
    Routine MultiplyAgentAccelarationCR(float multiply, float delay);
    // Out of play at once, back to the pool.
    virtual void RemovePatient() {}

    void OnCreated() override;
    void OnHidden() override;
    void OnZoneEnter(Collider& other) override;
    void OnCloned() override;
    void Describe(Report& report) const override;

protected:
    virtual void ShowWalking(bool isWalking) {}
    virtual void Arrive();  // settles on the flag in 0.2 s
    void EndWalk();         // gives the flag back and lets go of who waits

    bool inReachDestinationSetRotPos = false;
    Vector3 lookAtV3{0};

private:
    Routine TurnCorners(std::array<Vector3, 2> corners);
    void ReachDestination();
    void ReturnFlag();
    Routine SendBackFlag();
    bool IsStranded() const;
    const void* SettlingKey() const { return &destination; }

    int visits = 0;  // grows when they leave the floor, so that nobody waits for the next one in their body
};
