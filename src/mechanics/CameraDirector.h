// Shows the player something: a new room, a patient, a prize.
#pragma once
#include <functional>
#include <vector>

#include "engine/Component.h"
#include "engine/SceneObject.h"
#include "mechanics/RunningHospital.h"

class RoomBase;

struct Trip {
    Ref<SceneObject> target, targetRot, waitforDeactive, scaleTarget, scaleTargetY;
    Vector3 gap{0, 11, -7.77f};  // (0, 7, -4) follows somebody closely
    float duration = 1.2f, delay = 0;
    bool doFollow = false, TutorialContinue = false, dontComeBack = false;
    std::function<Routine()> startRoutine, extraShowPoint;
    std::vector<Ref<SceneObject>> Active;
};

// One trip at a time, in the order of asking. Trips run on the director itself: whoever asked may vanish
// meanwhile.
class CameraDirector : public Component {
public:
    bool cameraBusy = false, tutorialShowing = false;

    virtual int ShowPoint(Trip trip) { return 0; }  // its ticket
    virtual Routine Ended(int ticket) { return {}; }
    // Flies over all that are shown, and runs `last` after them.
    virtual Routine ShowNewUnlocks(std::vector<Ref<SceneObject>> places, std::function<Routine()> last) {
        if (last) co_await last();
    }
    // Looks at a room until the player has chosen its new level.
    virtual Routine ShowRoomUntilUpgradeDone(Ref<RoomBase> room, Vector3 gap, Vector3 specialRotation) {
        return {};
    }
    virtual bool IsFree() const { return !cameraBusy; }

    void OnCreated() override { Hospital().Enter(*this); }
};
