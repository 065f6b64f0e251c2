// The pad that raises a room to its next level. It shows itself once what it depends on is bought; when the
// price is paid the player picks one of three new looks, and only then the room is done.
#pragma once
#include <vector>

#include "engine/Event.h"
#include "mechanics/PayStation.h"

class Ownership;
class Room;

class RoomUpgrade final : public PayStation {
public:
    static constexpr int kOrder = 110;  // after the rooms
    static inline Event<RoomUpgrade&> OnRoomUpgrade;

    // ---- Set by the scene
    Ref<Room> roomToUpgrade;
    int upgradeLevel = 1;                 // that the room reaches
    int index = 0;                        // place in the order of upgrades
    Ref<RoomUpgrade> reqForUnlock;        // must be bought before ...
    std::vector<Ref<Ownership>> ownReqs;  // ... and these
    Ref<PaymentPoint> paymentPoint;
    std::vector<Ref<SceneObject>> OpenVisuals, CloseVisuals;

    std::string prefKey, eventSource;
    Event<> OnUpgradeMade;

    void UpgradeRoom(bool fromMoney, int buyGem);
    void CheckReq();
    bool CheckOwnReqs() const;

    PointFace Face() const override;
    const PaySettings& Settings() const override;
    std::string Source() const override { return eventSource; }
    void FinishFree(int gems) override;
    void LoadDatabaseProperties(const std::string& databaseId, const std::string& entryId) override;
    void OnCreated() override;
    void OnShown() override;
    void OnStarted() override { Run(SetUp()); }
    void Describe(Report& report) const override;

protected:
    std::string SaveId() const override { return prefKey; }
    PaymentPoint& Point() const override { return *paymentPoint; }
    void Complete(bool fromMoney) override { UpgradeRoom(fromMoney, gemsPaid); }

private:
    Routine SetUp();
    void CheckOwnership();
    void Unlock();
    void JoinCompass();
    void LeaveCompass();

    CallId check = 0;
    int gemsPaid = -1;  // -1: money or a video
};
