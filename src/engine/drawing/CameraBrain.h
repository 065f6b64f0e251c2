// The main camera. It glides from one virtual camera to the next.
//
// Logic relies on its heading, its blend time and the way between screen and world, so all of that works
// without a window too, on a screen of the usual size.
#pragma once
#include "engine/StartOrder.h"
#include "engine/drawing/VirtualCamera.h"

class CameraBrain final : public Component, public Single<CameraBrain> {
public:
    static constexpr int kOrder = StartOrder::Camera;

    CameraBrain() { BecomeInstance(); }

    float blendSeconds = 1.25f;
    // How far a glide has come after this share of its time; also an easing for others who fly along.
    static float BlendCurve(float share);

    bool IsBlending() const;
    const CameraView& Pose() const { return pose; }
    Vector3 Heading() const;  // along the floor; steers the joystick
    // The picture to draw: from twice the distance through a narrow lens, on the same line of sight.
    CameraView Picture() const;

    // As long as `curtain` is shown this is drawn instead, and the game goes on behind it.
    void Cover(SceneObject& curtain, const CameraView& view) { cover = {curtain, view}; }

    Vector2 ToView(Vector3 world) const;  // 0 to 1 across the screen, from the upper left corner

    void OnShown() override { Refresh(); }
    void OnAfterFrame() override { Refresh(); }
    void Refresh();

private:
    struct Curtain {
        Ref<SceneObject> by;
        CameraView view;
    };
    void Blend(const CameraView& target);
    static CameraView ThroughUsualLens(CameraView view);
    void FollowNewest();

    Ref<VirtualCamera> live;
    CameraView pose, blendFrom;
    Curtain cover;
    double blendStart = 0;
    float blendLength = 0;  // of the running glide: a new blend time counts from the next one on
};
