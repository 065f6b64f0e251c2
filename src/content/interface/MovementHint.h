// A hand that drags the stick round and round: how a new player learns to walk.
#pragma once

class SceneObject;
struct HudView;

SceneObject& AddMovementHint(const HudView& hud);  // hidden
