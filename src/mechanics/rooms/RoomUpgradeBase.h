// The pad that raises a room to its next level. It shows itself once what it depends on is bought; when the
// price is paid the player picks one of three new looks, and only then the room is done.
#pragma once
#include "engine/Event.h"
#include "engine/StartOrder.h"
#include "mechanics/money/UpgradePoint.h"
#include "services/Reward.h"

class RoomBase;

class RoomUpgradeBase : public UpgradePoint {
public:
    static constexpr int kOrder = StartOrder::RoomUpgrades;
    static inline Event<RoomUpgradeBase&> OnRoomUpgrade;  // the room has its new level

    Ref<RoomBase> roomToUpgrade;  // set by the scene
    Event<> OnUpgradeMade;

    void UpgradeRoom(bool fromMoney, int buyGem);

    PointFace Face() const override;
    void FinishFree(int gems) override;
    void OnCreated() override;

protected:
    double SetUpSeconds() const override { return 0.11; }  // the room has read its own level by then
    int CompassOrder() const override { return 3; }
    void Offer() override { HealtyJourneyActive(); }
    int JourneyPoints() const override { return Reward::For("room_card").journey; }
    void Complete(bool fromMoney) override { UpgradeRoom(fromMoney, gemsPaid); }

    virtual void Announce() {}      // before the builders come
    virtual void CountUpgrade() {}  // what else grows with it

private:
    void CountOnce();

    int gemsPaid = -1;  // -1: money or a video
};
