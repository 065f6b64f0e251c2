// The player, and people who only pass by.
#pragma once
#include "engine/Math.h"

class CameraDirector;
class HandStackBase;
class Joystick;
class PlayerBase;
class SceneObject;

// The classes that make up the player in a kind of hospital.
struct PlayerClasses {
    PlayerBase& (*addMovement)(SceneObject& player);
    HandStackBase& (*addHands)(SceneObject& holder);
    CameraDirector& (*addCamera)(SceneObject& rig);
};

// With the camera that follows. The body is the same everywhere.
SceneObject& AddPlayer(Vector3 place, Joystick& joystick, const PlayerClasses& classes);
SceneObject& AddPlayer(Vector3 place, Joystick& joystick);  // who looks after people
// They stroll through what is open of the hospital.
void AddVisitors(int count);
