// Where supplies for the cabins are handed out.
#pragma once
#include "engine/Math.h"

class SceneObject;

// By its number in the medical hospital.
SceneObject& AddStoreRoom(int number, Vector3 center);
