// Shows the player where to hire a doctor for a department.
#pragma once
#include "engine/Component.h"
#include "engine/StartOrder.h"

class Ownership;
class SceneObject;

// One on each department but the first. Its doctor is for hire from the first new look of one of its rooms
// on, and the camera goes to see the pad.
class DoctorTutorial final : public Component {
public:
    static constexpr int kOrder = StartOrder::RoomParts;

    int stageId = 0;
    Ref<Ownership> doctorOwnership;
    bool doneOneDoctorTutorial = false;

    void StartDoctorTutorial();
    Routine delayStartTutorial();  // the player has just begun to operate

    void OnCreated() override;
};

// With an arrow, and a fanfare when the camera is there.
Routine ShowDoctorPad(Ref<Ownership> pad);
