// Leads a new player by the hand.
#pragma once
#include <vector>

#include "engine/Component.h"
#include "engine/SceneObject.h"

class Patient;
class XRayCabin;

// A player who knows the game already is left alone, and may clean from the start.
class TutorialManager : public Component, public Single<TutorialManager> {
public:
    bool customerOut = true;   // the first patient has gone: rooms may be cleaned
    bool customerWait = true;  // while clear, a dirty thing waits with its bubble
    bool waitingForReception = false, first = true;
    bool ThirdRoomPaymentPointTrigger = false, ThirdRoomOpen = false;
    Ref<Patient> firstPatient;

    void OnStarted() override { BecomeInstance(); }
    Routine BloodTutorial() { return {}; }
    Routine ValletTutorial() { return {}; }
    Routine DelayBloodTutorial() { return {}; }
    Routine DelayXRAYTutorial() { return {}; }
    Routine XRAYTutorial(std::vector<Ref<XRayCabin>> cabins = {}, Ref<SceneObject> batteryTake = {},
                         Ref<SceneObject> storeRoomWall = {}) {
        return {};
    }
    Routine SideMissionTutorial(Ref<SceneObject> currentPatient, Ref<SceneObject> currentResource,
                                Ref<SceneObject> waitforDeactive = {}) {
        return {};
    }
    Routine HairDyeTutorialBasic() { return {}; }
};
