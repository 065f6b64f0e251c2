// The player's character: walks where the joystick points, as the camera sees the floor.
//
// Two gates rule it: blocked players can't walk, busy ones are at work and shouldn't be disturbed. Nobody
// counts who set a gate: the last call wins.
#pragma once
#include "engine/SceneObject.h"

class Joystick;
class Mover;

class PlayerBase : public Component {
public:
    static constexpr int kOrder = -200;

    float speed = 3.8f;  // metres a second
    float bonusSpeed = 1;
    bool isMoving = false, moveBlocked = false, playerBusy = false;
    float angleDifference = 0;  // of the last turn, in degrees

    Ref<Joystick> joystick;
    Ref<SceneObject> playerPositionReset;       // where somebody who fell off the floor is put back
    Ref<SceneObject> characterVisualTransform;  // the body, which turns; the object itself keeps its heading

    virtual void MoveBlock(bool active);
    virtual void PlayerBusy(bool active);
    // More than 1 with the ability to walk faster.
    float GetBonusAbilitySpeed() const;
    void PutAt(Vector3 place);

    void OnCreated() override;
    void OnFrame() override;
    void Describe(Report& report) const override;

protected:
    virtual int LastWalkLevel()
        const = 0;  // the table has a walking speed for each hospital level up to this
    virtual float SpeedFactor() const { return bonusSpeed; }
    virtual void ShowMoving(bool moves) {}
    void ReadWalkingSpeed();

private:
    void Turn(Vector2 direction);
};
