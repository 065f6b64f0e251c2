// The camera director of the medical and the beauty hospital.
#pragma once
#include "mechanics/screen/CameraDirector.h"

class CameraManager final : public CameraDirector, public Single<CameraManager> {
public:
    // Stays with a room while the player chooses its new look.
    int ShowRoomUntilUpgradeDone(RoomBase& room, Vector3 gap, Vector3 specialRotation) override;
    // Over what a level or the compass has to offer. Zones that look locked open their look when the camera
    // comes.
    int ShowNewGoals(const std::vector<Ref<SceneObject>>& goals, Trip::Step ExtraShowCR = {}) override;
    using CameraDirector::ShowNewUnlocks;

    void OnCreated() override;
};
