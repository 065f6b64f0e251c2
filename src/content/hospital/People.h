// The player, and people who only pass by.
#pragma once
#include "engine/Math.h"

class Joystick;
class SceneObject;

// With the camera that follows.
SceneObject& AddPlayer(Vector3 place, Joystick& joystick);
// They stroll through what is open of the hospital.
void AddVisitors(int count);
