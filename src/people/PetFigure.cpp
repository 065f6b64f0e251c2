#include "people/PetFigure.h"

#include <cmath>
#include <utility>

#include "engine/Animator.h"

namespace {
constexpr float kCatchesUp = 6, kTurns = 9;          // share of the rest, a second
constexpr float kLeashLength = 0.9f;                 // metres it may lag
constexpr float kPetWalks = 0.4f, kPetFlies = 0.8f;  // metres a second, over the floor and up or down

float YawOf(Vector3 heading) { return std::atan2(heading.x, heading.z); }
float Wrapped(float angle) { return std::remainder(angle, glm::two_pi<float>()); }
}  // namespace

void PetFigure::OnCreated() {
    static uint32_t pets = 0;
    if (motion.variety == 0) motion.variety = float(++pets % 64) * 1.3f;
}

PetPose PetFigure::CurrentPose() const {
    const Animator* animator = Object().Get<Animator>();
    return animator && !animator->Clip().empty() ? PetPoseNamed(animator->Clip()) : pose;
}

PetPlaces PetFigure::Places() const { return PlacesOf(look, motion, DrawnPlace()); }

Matrix4 PetFigure::DrawnPlace() const {
    return glm::rotate(glm::translate(Matrix4(1), behind + WithOwner()) * Object().WorldMatrix(), askew, kUp);
}

// At their side or in their arms; a pet that is away goes its own way.
Vector3 PetFigure::WithOwner() const {
    constexpr float kAtTheirSide = 1.2f;  // metres
    if (!owner || glm::distance(owner->Object().Position(), Object().Position()) > kAtTheirSide)
        return Vector3(0);
    return owner->Aside();
}

PetPose PetFigure::PoseOnTheWay(const StepMeter::Reading& step) {
    float height = Object().Position().y;
    float climb = (height - std::exchange(lastHeight, height)) / glm::max(step.seconds, 0.001f);
    constexpr float kLanding = 0.1f;  // seconds
    bool flies = !step.isBack && std::abs(climb) > kPetFlies;
    airSeconds = flies ? kLanding : airSeconds - step.seconds;

    PetPose wanted = CurrentPose();
    bool isFree = wanted == PetPose::Stand || wanted == PetPose::Sit || wanted == PetPose::Lie;
    if (isFree && airSeconds > 0) return PetPose::Leap;
    return wanted == PetPose::Sit && motion.speed > kPetWalks ? PetPose::Stand : wanted;
}

void PetFigure::CatchUp(const StepMeter::Reading& step) {
    Vector3 place = Flat(Object().Position()), moved = place - std::exchange(lastPlace, place);
    float yaw = YawOf(Object().Forward()), turned = yaw - std::exchange(lastYaw, yaw);
    if (step.isBack) {
        behind = Vector3(0), askew = motion.speed = 0;
        return;
    }
    float share = glm::min(1.0f, step.seconds * kCatchesUp), heading = yaw;
    motion.speed = step.speed;
    if (isOnLeash) {
        behind -= moved, askew -= turned;
        float length = glm::length(behind);
        bool isSetDown = length > 3 * kLeashLength;  // with its owner, somewhere else
        if (length > kLeashLength) behind *= isSetDown ? 0 : kLeashLength / length;
        motion.speed = glm::length(behind) * share / step.seconds;
        if (motion.speed > kPetWalks) heading = YawOf(-behind);
    }
    behind *= 1 - share;
    askew = Wrapped(askew + Wrapped(heading - yaw - askew) * glm::min(1.0f, step.seconds * kTurns));
}

void PetFigure::Draw(SceneRenderer& renderer) {
    if (!renderer.Sees(Transformed({{-1, 0, -1}, {1, 1.3f, 1}}, Object().WorldMatrix()))) return;

    if (StepMeter::Reading step = steps.Read(Object()); step.seconds > 0) {
        CatchUp(step);
        motion.pose = PoseOnTheWay(step);
        motion.mood = mood == PetMood::Calm && look.IsIll() ? PetMood::Sick : mood;
        if (step.isBack) motion.Settle();
        motion.Advance(step.seconds, look);
    }
    static Model parts;  // one for all pets
    parts.parts.clear();
    DrawPet(look, motion, DrawnPlace(), parts);
    renderer.Add(parts, Matrix4(1));
    if (motion.pose != PetPose::Leap && motion.pose != PetPose::Carried)
        renderer.AddBlobShadow(ShownPosition(), 0.32f * look.size * Object().Scale().x);
}
