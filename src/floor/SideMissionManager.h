// Now and then a patient wants something before the treatment.
#pragma once
#include <array>
#include <string>

#include "engine/Event.h"
#include "engine/SceneObject.h"
#include "engine/Tween.h"
#include "mechanics/CallsPlayer.h"

class Image;
class Patient;
class Room;

// One wish at a time. The player fetches the thing from its station, takes it to the room and earns a star
// and some money. Only one scene of the medical hospital has such patients; elsewhere nothing happens.
class SideMissionManager : public Component, public Single<SideMissionManager>, public CallsPlayer {
public:
    enum class MissionType { Electric, Food, Pill, Battery, BloodTube, Cream, Perfume, Mirror };
    enum class missionForLevel { Cream, Perfume, Pill, Mirror };

    // ---- From the scene
    float waitTime = 0;  // seconds between two missions
    Ref<SceneObject> dropPointTemplate;
    Ref<SceneObject> missionNavigatorParent;  // a button at the edge of the screen
    Ref<Image> missionNavigatorImage;
    Ref<SceneObject> missionPanel;  // the bubble over the patient
    Ref<Image> missionImage;
    std::array<std::string, 8> missionSprites;                                 // icons by mission
    Ref<SceneObject> Star3Enables, Star4Enables, Star5Enables, Star10Enables;  // shown: so far has one come

    // ---- What goes on
    bool isControlGroup = false;    // this scene has missions
    bool firstMission = false;      // the very first one waits for it
    bool sideMissionReady = false;  // the next patient may have a wish
    bool sideMissionStarted = false, missionSuccess = false;
    MissionType currentMission = MissionType::Electric;
    Ref<SceneObject> currentMissionTransform, currentMissionSourceTransform;  // drop point and station
    Ref<Room> currentRoom;
    std::string currentSprite;
    int SideMissionCount = 0;  // for the quests of the day
    bool firstEntered = true;  // the next look at the navigator explains it
    Event<MissionType> OnSideMissionAssigned, OnSideMissionCompleted;

    // The next patient for an empty room may have a wish, unless the room is the only one for somebody rich.
    static bool GiveWish(Patient& patient, const Room& room);
    Routine SideMission(Ref<Room> targetRoom, Ref<Patient> patient);
    void hardExit(Room& targetRoom);  // the room has no more time for it
    void ShowNavigatorCurrentMission();
    void DisableAllMission();
    MissionType SelectMission();
    std::optional<PlayerCall> CallPlayer() const override;

    void OnCreated() override;
    void OnShown() override;
    void Describe(Report& report) const override;

private:
    MissionType SelectForMedical(int level);
    MissionType SelectForBeauty(int level);
    MissionType Rotate(int level, bool hasMirrors);
    void AwaitNext();
    Routine MissionCountDown();
    void WelcomePatient(const Room& room, Patient& patient);
    Routine StartBringItemMission(Ref<Room> targetRoom);
    void AddDropPoint(Room& room);
    void ShowWish(const Room& room);
    void afterSuccess(const Room& targetRoom);
    void PayReward(SceneObject& room);
    SceneObject* FindSource(MissionType mission) const;

    // Which wish comes next
    bool level4Food = false, level3Perfume = false;
    missionForLevel levelMission = missionForLevel::Pill;
    int missionCount = 1;
    int finished = 0;  // tells a delivery that its mission is over
    RunningRoutine countDown;
};
