#include "staff/RoomUpgradeCamera.h"

#include "mechanics/rooms/RoomBase.h"
#include "mechanics/rooms/RoomUpgradeBase.h"

void RoomUpgradeCamera::OnStarted() {
    roomUpgrade->OnUpgradeMade.Add(this, [this] { OnUpgradeMade(); });
}

void RoomUpgradeCamera::OnUpgradeMade() {
    roomUpgrade->roomToUpgrade->OnRoomUpgradeFinished.Add(this, [this] { OnRoomUpgradeFinished(); });
}

void RoomUpgradeCamera::OnRoomUpgradeFinished() {
    roomUpgrade->roomToUpgrade->OnRoomUpgradeFinished.Remove(*this);
    Tour tour = Tour::Unveiling(unlockDatas);
    // On the camera: the bought pad is hidden by now, and somebody rich may empty the room.
    if (!tour.stops.empty()) Hospital().Camera().Run(BringIn(std::move(tour), delay));
}

Routine RoomUpgradeCamera::BringIn(Tour tour, float delay) {
    co_await Seconds(delay);
    Hospital().Camera().ShowNewUnlocks(std::move(tour));
}
