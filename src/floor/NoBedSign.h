// Says at the desk why it has fallen silent: people wait there, and no bed is free for them.
#pragma once
#include "engine/Tween.h"

class FillSprite;

class NoBedSign final : public Component {
public:
    Ref<FillSprite> track;    // the ground of the desk's ring, which turns from blue to amber
    Ref<SceneObject> reason;  // lies in the ring meanwhile

    bool isShown = false;

    void OnStarted() override;
    void Describe(Report& report) const override;

private:
    void Look();
    void SetShown(bool shown);

    float heldUp = 0;  // seconds: between two patients the desk rests for a moment anyway
};
