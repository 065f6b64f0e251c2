// Signs that call for somebody: a ring on the floor that fills while they work, with a bubble above it that
// shows what there is to do, and a card that shows what is lacking.
#pragma once
#include <string_view>

#include "engine/Math.h"

class FillSprite;
class ResumableWork;
class SceneObject;

// Hidden until there is work. Returns the ring.
FillSprite& AddTaskBubble(SceneObject& place, ResumableWork& work, const char* icon, float ringRadius,
                          float height);
// Floats over what has run dry. The caller shows and hides it.
SceneObject& AddWish(SceneObject& parent, std::string_view item, Vector3 place);
