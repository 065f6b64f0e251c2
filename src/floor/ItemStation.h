// A counter that hands out one kind of supplies.
#pragma once
#include <string>

#include "engine/SceneObject.h"
#include "floor/SideMissionManager.h"
#include "mechanics/StandTimer.h"

class FillSprite;
class Storage;

// It fills up by itself. Who stands still in front of it gets one thing after the other; a mission station
// gives only the one thing that a patient is waiting for.
class ItemStation : public Component {
public:
    // The first eight have the numbers of the missions.
    enum class ItemType { Electric, Food, Pill, Battery, BloodTube, Cream, Perfume, Mirror, Syringe };
    static std::string_view NameOf(ItemType type);

    int index = 0;  // its number, which the tutorials know
    bool missionStation = false;
    ItemType type = ItemType::Battery;
    std::string itemName;
    Ref<Storage> myStorage;
    Ref<SceneObject> spawnTransform, takePoint;
    bool animationItemState = false;  // starts up sooner
    bool playerIn = false;  // has stood here long enough, and hasn't left since
    bool IsHandingOut() const { return transfer.IsRunning(); }
    Ref<FillSprite> fillImage;
    bool soundOn = false;
    float inTimeLimit = 0.75f;  // seconds before the first thing, and between two

    void FillUpItem();
    void SpawnItem();
    void InstantSpawn();
    void SetItemCollectSpeed();
    void OnSideMissionAssigned(SideMissionManager::MissionType missionType);
    void OnSideMissionCompleted(SideMissionManager::MissionType missionType);
    SceneObject* CheckIsDiffrentItem() const;
    void GiveItemToLoader(Storage& loaderStorage);
    Routine Transfer();
    Routine TransferMissionItem(bool noDelay);

    void OnStarted() override;
    void OnHidden() override;
    void OnZoneEnter(Collider& other) override;
    void OnZoneStay(Collider& other) override;
    void OnZoneLeave(Collider& other) override;
    void Describe(Report& report) const override;

private:
    Routine WaitForRing();
    void SetRing(float share);
    void StopWork();

    StandTimer stand;
    RunningRoutine transfer;
};
