#include "mechanics/guests/WalkingCustomer.h"

#include <utility>

#include "engine/NavAgent.h"
#include "engine/Physics.h"
#include "engine/Report.h"
#include "engine/Tween.h"
#include "services/Pool.h"

namespace {
constexpr double kSettleSeconds = 0.2;
}

void WalkingCustomer::OnCreated() {
    if (!agent) agent = Object().Get<NavAgent>();
}

void WalkingCustomer::OnCloned() { agent = nullptr, destination = nullptr; }

void WalkingCustomer::OnHidden() { EndWalk(); }

// ---- The walk

Routine WalkingCustomer::MoveToPoint(Ref<SceneObject> point, int reachDestinationSetRotPos,
                                     std::optional<Vector3> lookAt) {
    if (point) WalkTo(*point, reachDestinationSetRotPos, lookAt);
    // The waiting routine belongs to somebody else and may outlive this customer.
    co_await CoroutineUtils::WaitUntilBool([customer = Ref(this), visit = visits] {
        if (!customer || customer->destinationReached || customer->visits != visit) return true;
        if (customer->IsStranded()) customer->ReachDestination();
        return customer->destinationReached;
    });
}

void WalkingCustomer::WalkTo(const SceneObject& point, int reachDestinationSetRotPos,
                             std::optional<Vector3> lookAt) {
    inReachDestinationSetRotPos = reachDestinationSetRotPos != -1;
    if (lookAt) lookAtV3 = *lookAt;
    if (!Object().IsShown() || !agent) {
        destinationReached = true;
        return;
    }
    ReturnFlag();
    KillTweens(SettlingKey());  // still gliding to where the last walk ended
    destinationReached = false;
    agent->SetOn(true);
    agent->SetDestination(point.Position());
    destination = Pool::Borrow("DestinationFlag");
    if (destination) {
        destination->SetPosition(point.Position());
        destination->SetRotation(point.Rotation());
    }
    ShowWalking(true);
}

void WalkingCustomer::WalkAround(std::array<Vector3, 2> corners, const SceneObject& point) {
    WalkTo(point, -1);
    if (destination) Run(TurnCorners(corners));
}

// Somebody who is sent elsewhere meanwhile has their routines stopped, and goes straight there.
Routine WalkingCustomer::TurnCorners(std::array<Vector3, 2> corners) {
    constexpr float kRound = 0.5f;  // metres before the corner
    for (Vector3 corner : corners) {
        agent->SetDestination(corner);
        co_await Until([this] { return agent->RemainingDistance() < kRound; });
    }
    if (destination) agent->SetDestination(destination->Position());
}

void WalkingCustomer::SlideTo(const SceneObject& point) {
    if (destinationReached) MoveTo(Object(), point.Position(), 0.25).KeyedBy(SettlingKey());
}

void WalkingCustomer::ChangeMovePoint() {
    if (!destination || !IsActive()) return;
    ReturnFlag();
    StopRoutines();
}

void WalkingCustomer::OnZoneEnter(Collider& other) {
    if (other.Layer() != Layer::Destination || &other.Object() != destination.Get()) return;
    blocked = true;
    ReachDestination();
}

// No way leads to the flag: as near as they can get has to do, or who waits would wait for ever.
bool WalkingCustomer::IsStranded() const {
    return destination && agent && agent->IsOn() && !agent->IsWalking() && !agent->CanReachDestination();
}

void WalkingCustomer::ReachDestination() {
    destinationReached = true;
    if (!std::exchange(goingCheckPoint, false)) Arrive();
    if (IsActive()) Run(SendBackFlag());
}

void WalkingCustomer::Arrive() {
    ShowWalking(false);
    agent->SetOn(false);  // a tween leads them now
    if (destination) {
        const void* key = SettlingKey();
        MoveTo(Object(), destination->Position(), kSettleSeconds).With(Ease::Linear).KeyedBy(key);
        if (!inReachDestinationSetRotPos)
            RotateTo(Object(), destination->Rotation(), kSettleSeconds).With(Ease::Linear).KeyedBy(key);
        else if (glm::dot(lookAtV3, lookAtV3) >= 1e-10f)
            RotateTo(Object(), LookAlong(lookAtV3), kSettleSeconds).With(Ease::InOutQuad).KeyedBy(key);
    }
    inReachDestinationSetRotPos = false;
}

Routine WalkingCustomer::SendBackFlag() {
    ReturnFlag();
    co_await PhysicsStep();
    blocked = false;
}

void WalkingCustomer::ReturnFlag() { Pool::GiveBack(std::exchange(destination, nullptr).Get()); }

void WalkingCustomer::EndWalk() {
    ReturnFlag();
    destinationReached = true;
    goingCheckPoint = blocked = inReachDestinationSetRotPos = false;
    lookAtV3 = Vector3(0);
    visits++;
}

// ---- Speed

void WalkingCustomer::ChangeAgentSpeed(float speedValue, bool save) {
    if (agent) agent->speed = speedValue;
    if (save) savedSpeed = speedValue;
}

Routine WalkingCustomer::MultiplyAgentAccelarationCR(float multiply, float delay) {
    Ref<NavAgent> walker = agent;
    co_await Seconds(delay);
    if (walker) walker->acceleration *= multiply;
}

void WalkingCustomer::Describe(Report& report) const {
    report("destinationReached", destinationReached)("place", Object().Position());
}
