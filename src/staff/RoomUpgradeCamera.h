// When a room has risen, the camera brings in what came with the new level, one thing after the other.
#pragma once
#include <vector>

#include "mechanics/screen/CameraDirector.h"

class RoomUpgradeBase;

// Beside the pad that raises the room.
class RoomUpgradeCamera final : public Component {
public:
    Ref<RoomUpgradeBase> roomUpgrade;
    std::vector<NewUnlockData> unlockDatas;
    float delay = 2;  // seconds between the end of the work and the tour

    void OnStarted() override;
    void OnUpgradeMade();
    void OnRoomUpgradeFinished();

private:
    static Routine BringIn(Tour tour, float delay);
};
