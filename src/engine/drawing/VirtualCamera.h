// A place to look from. The main camera goes to whichever virtual camera was switched on last.
//
// A following camera stays behind its target; offsets and the distance move it from there.
#pragma once
#include "engine/SceneObject.h"
#include "engine/StartOrder.h"
#include "engine/drawing/CameraView.h"

class VirtualCamera final : public Component {
public:
    static constexpr int kOrder = StartOrder::VirtualCameras;
    static constexpr float kRestDistance = 0.9f;

    Ref<SceneObject> follow;
    float shoulderOffset = 0;  // metres to the right
    float cameraDistance = kRestDistance;
    float lookAhead = 0;  // metres past the target, to the north
    Ref<SceneObject> lookAt;
    float orthographicSize = 0;  // above 0: no perspective
    float leastAspect = 0;       // without perspective a squarer picture shows as much at its sides

    void Follow();  // at once, without waiting for the end of the frame
    CameraView View() const;

    void OnShown() override;
    void OnHidden() override;
    void OnAfterFrame() override { Follow(); }

    // The one switched on last; none while all are off.
    static VirtualCamera* Newest();
};
