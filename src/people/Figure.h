// A person in a scene. Give it a look and a pose, or an `Animator` whose clips name the poses; it walks by
// itself when its object moves. All movement is worked out for the picture only: a hospital that nobody
// watches doesn't pay for it.
#pragma once
#include "engine/drawing/Drawable.h"
#include "people/FigureDrawing.h"
#include "people/MakingWay.h"
#include "people/Skeleton.h"
#include "people/StepMeter.h"

class Figure final : public Drawable {
public:
    // Where a carried stack begins, as seen from the figure: the hands hold still there in Pose::Carry.
    static constexpr Vector3 kCarriedPlace{0, 0.76f, 0.47f};

    explicit Figure(const FigureLook& look = {}) : look(look) {}

    // Its present pose: the clip of its animator, else the pose in `motion`.
    Pose CurrentPose() const;
    // In the world, as last drawn: for what follows a hand or floats over the head.
    FigurePlaces Places() const;
    Vector3 Aside() const { return way.Aside(); }  // from its place, for others who would be in the way

    void OnCreated() override;
    void Draw(SceneRenderer& renderer) override;

    FigureLook look;  // both may change at any time: the next picture shows it
    FigureMotion motion;
    Pose standing = Pose::Stand;  // how they stand and walk when nothing else is the matter
    bool makesWay = true;         // for those who would walk through it
    bool loadComesAlong = false;  // what they carry, when they step aside
    bool showsBones = false;      // in place of everything else
    Color tint;                   // over everything; less opacity makes a ghost
    float glow = 0;               // 1: shines warmly from within

private:
    Pose OnTheWayToBed(Pose wanted, const StepMeter::Reading& step);
    Matrix4 DrawnPlace() const { return glm::translate(Matrix4(1), way.Aside()) * Object().WorldMatrix(); }

    StepMeter steps;
    MakingWay way;
    float secondsToBed = 0, floorHeight = 0;  // since they were sent there, and where they stood then
};

// A limb, or the eyes, go for a target. Without one they are left to the animation.
void ReachFor(const Ref<SceneObject>& target, LimbGoal& goal, float weight);
