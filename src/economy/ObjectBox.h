// New furniture comes as a present: a parcel lands, opens with confetti, and the thing hops out to its place.
// Only the first time; later it simply stands there.
#pragma once
#include "engine/SceneObject.h"

class Animator;

class ObjectBox final : public Component {
public:
    float delay = 0;  // seconds more before the parcel opens
    // The camera comes nearer to see it.
    bool cameraPoint = false;
    bool cameraParentShow = false;  // ... to the middle of all that comes with it
    Vector3 gap{0, 11, -7.77f};     // from there to the camera
    Vector3 specialRotation{0};     // degrees; none: the camera doesn't turn
    Ref<Animator> showObjectAnimator,
        showObjectAnimator2;  // they show what the thing does, while "show" is set

    void StopShow();

    void OnCreated() override;
    void OnShown() override;
    void OnHidden() override;

private:
    Routine Unpack();
    void CallCamera();
    void ShowWork();
    void SendParcelBack();

    Vector3 place{0}, size{1};
    bool isNew = true;
    Ref<SceneObject> cachedObjectBox;  // while it is being unpacked
};
