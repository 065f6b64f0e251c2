// The bubble over a piece of work, with its ring. It pops up when there is work, and leaves with a puff when
// it is done. While it is up it stands on its own: what it belongs to may shake or turn.
#pragma once
#include <string>

#include "engine/Tween.h"
#include "engine/drawing/FillSprite.h"

class TaskFillPolish : public Component {
public:
    void Cache();  // remembers its home and size; only the first call counts
    void TaskAppear();
    void TaskComplete();
    void ReturnToParent();
    void TakeIn();  // at once: nobody is needed any more

    Ref<FillSprite> fillImage;
    Ref<SceneObject> transformToAnimate;  // the part that grows and shrinks
    std::string completeParticleSystem;   // a kind of the pool
    Ref<SceneObject> particleSpawnTransform;
    float growDuration = 0.15f, shrinkDuration = 0.2f, growOvershoot = 2.5f, shrinkOvershoot = 2;
    bool needsDisable = true;  // hidden while there is nothing to do
    bool reception = false;    // the desk's bubble is always there

    bool isOnTask = false;

    void OnCreated() override { Cache(); }
    void Describe(Report& report) const override;

private:
    void ScaleBody(float to, float seconds, Ease ease, float overshoot);
    void GoIdle();

    Tween scaleTween;
    float iniScaleTransformToAnimate = 1;
    bool cached = false;
    Ref<SceneObject> parent;
};
