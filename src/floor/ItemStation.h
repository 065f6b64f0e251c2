// A counter that hands out one kind of supplies.
#pragma once
#include <string>

#include "floor/SideMissionManager.h"
#include "mechanics/CallsPlayer.h"
#include "mechanics/CounterBase.h"

// It gives one thing after the other to a player who stands in front of it; a mission station gives only the
// one thing that a patient is waiting for.
class ItemStation : public CounterBase, public CallsPlayer {
public:
    // The first eight have the numbers of the missions.
    enum class ItemType { Electric, Food, Pill, Battery, BloodTube, Cream, Perfume, Mirror, Syringe };
    static std::string_view NameOf(ItemType type);

    int index = 0;  // its number, which the tutorials know
    bool missionStation = false;
    ItemType type = ItemType::Battery;
    std::string itemName;
    bool animationItemState = false;  // starts up sooner
    bool IsHandingOut() const { return transfer.IsRunning(); }

    void InstantSpawn();
    void SetItemCollectSpeed();
    void OnSideMissionAssigned(SideMissionManager::MissionType missionType);
    void OnSideMissionCompleted(SideMissionManager::MissionType missionType);
    std::optional<PlayerCall> CallPlayer() const override;
    Routine Transfer();
    Routine TransferMissionItem(bool noDelay);

    void OnStarted() override;
    void OnZoneEnter(Collider& other) override;
    void Describe(Report& report) const override;

protected:
    std::string_view ItemName() const override;
    void Serve() override;

private:
    Routine WaitForRing();

    RunningRoutine transfer;
};
