// A dog or a cat in a scene. Give it a look, a pose and a mood, or an `Animator` whose clips name the poses.
// It walks by itself when its object moves, and leaps when its object flies up or down.
#pragma once
#include "engine/drawing/Drawable.h"
#include "people/Figure.h"
#include "people/Pet.h"
#include "people/StepMeter.h"

class PetFigure final : public Drawable {
public:
    explicit PetFigure(const PetLook& look = {}) : look(look) {}

    // The clip of its animator, else `pose`.
    PetPose CurrentPose() const;
    // In the world, as last drawn: for sticks it catches, its leash, and what floats over its head.
    PetPlaces Places() const;
    Vector3 ShownPosition() const { return Object().Position() + behind + WithOwner(); }

    void OnCreated() override;
    void Draw(SceneRenderer& renderer) override;

    PetLook look;  // may change at any time: the next picture shows it
    PetPose pose = PetPose::Stand;
    PetMood mood = PetMood::Calm;  // an ill pet that could be calm feels sick
    // Then it runs after its place at the owner's side, instead of being swung around with them.
    bool isOnLeash = false;
    OwnRef<Figure> owner;  // who steps aside for others with it
    PetMotion motion;

private:
    PetPose PoseOnTheWay(const StepMeter::Reading& step);
    void CatchUp(const StepMeter::Reading& step);
    Matrix4 DrawnPlace() const;
    Vector3 WithOwner() const;

    StepMeter steps;
    Vector3 behind{0};     // how far from its place it is drawn
    float askew = 0;       // and how far it is turned from it
    float airSeconds = 0;  // that it still flies
    Vector3 lastPlace{0};
    float lastYaw = 0, lastHeight = 0;
};
