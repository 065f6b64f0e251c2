// Now and then a patient wishes for something before the treatment.
#pragma once
#include <span>
#include <string>
#include <vector>

#include "engine/Event.h"
#include "engine/SceneObject.h"
#include "mechanics/player/CallsPlayer.h"
#include "services/SoundEffects.h"

class Image;
class PatientBase;
class RoomBase;

// The wishes that patients may have; missions are numbered in this order.
struct WishKind {
    const char* item;       // a kind of the pool
    float lookSeconds = 0;  // of the camera that shows the way; 0: it doesn't
    SoundEffects taken = SoundEffects::Null, given = SoundEffects::Null;
};

struct WishSettings {
    std::span<const WishKind> kinds;
    const char* firstTimeKey;    // stored when the first wish may come
    double secondsToBubble = 0;  // from the patient's welcome
    float bubbleHeight = 2;
    bool paysBuilders = false;  // an upgrade fulfils a wish, even one that nobody has heard yet
};

// One wish at a time. The player fetches the thing from its station, takes it to the room and earns a star
// and some money.
class SideMissionBase : public Component, public Single<SideMissionBase>, public CallsPlayer {
public:
    // ---- From the scene
    float waitTime = 0;  // seconds between two missions
    Ref<SceneObject> dropPointTemplate;
    Ref<SceneObject> missionNavigatorParent;  // a button at the edge of the screen
    Ref<Image> missionNavigatorImage;
    Ref<SceneObject> missionPanel;  // the bubble over the patient
    Ref<Image> missionImage;
    std::vector<std::string> missionSprites;  // icons by mission

    // ---- What goes on
    bool firstMission = false;      // the very first one waits for it
    bool sideMissionReady = false;  // the next patient may have a wish
    bool sideMissionStarted = false, missionSuccess = false;
    int currentMission = 0;
    Ref<SceneObject> currentMissionTransform, currentMissionSourceTransform;  // drop point and station
    Ref<RoomBase> currentRoom;
    std::string currentSprite;
    int SideMissionCount = 0;  // for the quests of the day
    bool firstEntered = true;  // the next look at the navigator explains it
    Event<int> OnSideMissionAssigned, OnSideMissionCompleted;

    void Unlock();  // the first wish is on its way
    // The next patient for an empty room may have one, unless the room is the only one for somebody rich.
    static void GiveWish(PatientBase& patient, int roomsForVips);
    Routine SideMission(Ref<RoomBase> targetRoom, Ref<PatientBase> patient);
    void hardExit(const RoomBase& targetRoom, bool isUpgraded);  // the room has no more time for it
    void ShowNavigatorCurrentMission();
    void DisableAllMission() { StopRoutines(); }

    const WishKind& Wish(int mission) const { return Settings().kinds[size_t(mission)]; }
    bool IsWishFor(std::string_view item) const {
        return sideMissionStarted && item == Wish(currentMission).item;
    }
    std::optional<PlayerCall> CallPlayer() const override;

    void OnCreated() override { Single<SideMissionBase>::BecomeInstance(); }
    void OnShown() override { AwaitNext(); }
    void Describe(Report& report) const override;

protected:
    virtual const WishSettings& Settings() const = 0;
    virtual bool HasMissions() const { return true; }  // in this scene
    virtual int NextMission() = 0;
    virtual void WelcomePatient(const RoomBase& room, PatientBase& patient) = 0;
    virtual Vector3 DropPlace(const RoomBase& room) const;  // of the thing
    virtual Ref<SceneObject> Wisher() const = 0;            // the bubble floats over it
    SceneObject* FindSource(int mission) const;

private:
    // Shows the player the way from the wish to its station; false: nobody does.
    bool StartTour(Ref<SceneObject> wish) const;
    void AwaitNext();
    Routine MissionCountDown();
    Routine StartBringItemMission(Ref<RoomBase> targetRoom);
    void AddDropPoint(RoomBase& room);
    void ShowWish();
    void ShowNavigator(bool isShown);
    void afterSuccess(const RoomBase& targetRoom);
    void PayReward(SceneObject& room);

    int finished = 0;  // tells a delivery that its mission is over
    RunningRoutine countDown;
};
