// Now and then a patient wants something before the treatment.
#pragma once
#include <vector>

#include "engine/Event.h"
#include "engine/SceneObject.h"

class Image;
class Patient;
class Room;
class Storage;

// One wish at a time. The player fetches the thing from its station, walks it to the room and earns a star
// and some money.
class SideMissionManager : public Component, public Single<SideMissionManager> {
public:
    enum class MissionType { Electric, Food, Pill, Battery, BloodTube, Cream, Perfume, Mirror };
    enum class missionForLevel { Cream, Perfume, Pill, Mirror };

    float waitTime = 60;  // seconds between two missions
    bool isControlGroup = false;
    bool firstMission = false;  // the very first one waits for it
    MissionType currentMission = MissionType::Electric;
    bool sideMissionReady = false, sideMissionStarted = false, missionSuccess = false;
    Ref<SceneObject> dropPointTemplate, currentMissionTransform, currentMissionSourceTransform;
    Ref<SceneObject> missionNavigatorParent;
    Ref<Image> missionNavigatorImage;
    Ref<Storage> PlayerStorage;
    int SideMissionCount = 0;
    Event<MissionType> OnSideMissionAssigned, OnSideMissionCompleted;
    Ref<SceneObject> missionPanel;
    Ref<Room> currentRoom;
    bool firstEntered = true;
    std::vector<Ref<SceneObject>> Star3Enables, Star4Enables, Star5Enables, Star10Enables;
    bool level4Food = false, level3Perfume = false;
    missionForLevel levelMission = missionForLevel::Pill;
    int missionCount = 1;

    Routine SideMission(Ref<Room> targetRoom, Ref<Patient> patient);
    void hardExit(Room& targetRoom);
    void ShowNavigatorCurrentMission();
    void DisableAllMission();
    MissionType SelectMission();

    void OnCreated() override;
    void OnShown() override;

private:
    Routine MissionCountDown();
    Routine StartBringItemMission(Ref<Room> targetRoom);
    void afterSuccess(Room* targetRoom);
    SceneObject* FindSource() const;
};
