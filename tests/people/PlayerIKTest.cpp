#include "../engine/Stage.h"
#include "people/Figure.h"
#include "people/PlayerIK.h"

namespace {
// Somebody sits on a scooter that has just taken a bend.
struct Ride : Stage {
    Ride() {
        scooter.SetPosition({4, 0, -2});
        scooter.SetEuler({0, 70, 0});
        rider.motion.pose = rider.motion.shownPose = Pose::Ride;
        limbs.rightHandObj = Target({0.3f, 0.75f, 0.4f}), limbs.leftHandObj = Target({-0.3f, 0.75f, 0.4f});
        limbs.rightFootObj = Target({0.2f, 0.15f, 0.3f}), limbs.leftFootObj = Target({-0.2f, 0.15f, 0.3f});
        limbs.rightFootObj->SetLocalEuler({-20, 15, 0});
    }
    SceneObject& Target(Vector3 place) { return SceneObject::Make("Target", &scooter, place); }
    // How far the worst of both is from its target.
    float HandsOff() const {
        FigurePlaces now = rider.Places();
        return std::max(Apart(now.rightHand, limbs.rightHandObj), Apart(now.leftHand, limbs.leftHandObj));
    }
    float FeetOff() const {
        FigurePlaces now = rider.Places();
        return std::max(Apart(now.rightFoot, limbs.rightFootObj), Apart(now.leftFoot, limbs.leftFootObj));
    }
    static float Apart(const Matrix4& limb, const Ref<SceneObject>& target) {
        return glm::distance(Vector3(limb[3]), target->Position());
    }

    SceneObject& scooter = Put("Scooter");
    Figure& rider = SceneObject::Make("Rider", &scooter).Add<Figure>();
    PlayerIK& limbs = rider.Object().Add<PlayerIK>();
};
}  // namespace

TEST_CASE_FIXTURE(Ride, "a rider holds the grips and stands on the footrests") {
    Frame();
    CHECK(HandsOff() > 0.05f);
    CHECK(FeetOff() > 0.05f);

    limbs.IKEnabled();
    Wait(0.3);
    CHECK(HandsOff() < 0.01f);
    CHECK(FeetOff() < 0.01f);
    // The sole lies flat on a tilted footrest.
    Vector3 up = glm::normalize(Vector3(rider.Places().rightFoot[1]));
    CHECK(glm::distance(up, limbs.rightFootObj->Rotation() * kUp) < 0.01f);

    limbs.IKDisabled();
    Wait(0.3);
    CHECK(HandsOff() > 0.05f);
    CHECK(FeetOff() > 0.05f);
}

TEST_CASE_FIXTURE(Ride, "feet without a target do what the rest of the body does") {
    Frame();
    Vector3 dangling(rider.Places().leftFoot[3]);
    limbs.leftFootObj = nullptr;
    limbs.IKEnabled();
    Wait(0.3);
    CHECK(glm::distance(Vector3(rider.Places().leftFoot[3]), dangling) < 0.01f);
    CHECK(HandsOff() < 0.01f);
}
