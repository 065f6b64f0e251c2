// What calls for somebody: a ring on the floor that fills while they work, and a bubble above it that shows
// what there is to do.
#pragma once

class FillSprite;
class ResumableWork;
class SceneObject;

// Hidden until there is work. Returns the ring.
FillSprite& AddTaskBubble(SceneObject& place, ResumableWork& work, const char* icon, float ringRadius,
                          float height);
