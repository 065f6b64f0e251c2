// Where the picture is taken from, and through which lens.
#pragma once
#include "engine/Math.h"

struct CameraView {
    Vector3 position{0};
    Quaternion rotation{1, 0, 0, 0};
    float fieldOfView = 24;  // degrees from the lower to the upper edge
    bool orthographic = false;
    float orthographicSize = 5;  // metres from the middle to the upper edge

    Vector3 Forward() const { return rotation * kForward; }
    // The place on the floor in the middle of the picture. Looking up or far away it stays within sight.
    Vector3 FloorPoint() const;
    Matrix4 ToView() const;
    Matrix4 ToPicture(float aspect, float nearest, float farthest) const;
};

// A narrow lens makes rooms look like toys. A tall picture needs a wider one to show as much.
float UsualLens(float aspect);
