// A counter that hands out one kind of supplies.
#pragma once
#include <string>

#include "mechanics/player/CallsPlayer.h"
#include "mechanics/rooms/CounterBase.h"
#include "services/SoundEffects.h"

// It gives one thing after the other to a player who stands in front of it; a mission station gives only the
// one thing that somebody wishes for, and shows its mark as long as they do.
class ItemStationBase : public CounterBase, public CallsPlayer {
public:
    bool missionStation = false;
    std::string itemName;
    bool animationItemState = false;  // starts up sooner

    std::string_view ItemName() const override { return itemName; }
    Routine Transfer();
    Routine TransferMissionItem(bool noDelay);
    std::optional<PlayerCall> CallPlayer() const override;

    void OnStarted() override;
    void Describe(Report& report) const override;

protected:
    virtual SoundEffects SoundOfTaking() const = 0;
    void Serve() override;

private:
    void FollowMissions();
    Routine WaitForRing();
    void Give(Storage& hand, SoundEffects sound);

    RunningRoutine transfer;
};
