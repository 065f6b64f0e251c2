// A number or an icon swells for a moment when it changes.
#pragma once
#include "engine/Tween.h"

class PolishTweener {
public:
    // The last punch goes in and gets back the new one. Each starts from scale 1, so quick changes never let
    // the target grow.
    static Tween PunchScale(Tween punchTween, SceneObject& target, float strength, float duration,
                            int vibrato, float elasticity) {
        punchTween.Kill();
        target.SetLocalScale(1);
        return ::PunchScale(target, Vector3(strength), duration, vibrato, elasticity);
    }
};
