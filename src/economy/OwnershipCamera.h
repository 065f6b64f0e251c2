// Shows with the camera what a purchase has opened.
#pragma once
#include <vector>

#include "mechanics/screen/CameraDirector.h"

class OwnershipBase;

// Beside the pad. It flies to one place; in the beauty hospital it visits what is new there, one thing after
// the other.
class OwnershipCamera : public Component {
public:
    Ref<OwnershipBase> roomOwnership;
    Ref<SceneObject> point;
    std::vector<NewUnlockData> unlockDatas;
    float delay = 0.5f;

    void OnStarted() override;

protected:
    virtual bool VisitsEach() const;

private:
    Routine Show();
};

// After the purchase of a room the things are visited in every hospital.
class RoomOwnershipCamera final : public OwnershipCamera {
protected:
    bool VisitsEach() const override { return true; }
};
