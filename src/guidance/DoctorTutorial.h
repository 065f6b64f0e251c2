// Shows the player where to hire a doctor for a department.
#pragma once
#include <unordered_map>

#include "engine/Component.h"

class Room;

// One for each stage. It begins when the player has operated often enough to wish for help.
class DoctorTutorial : public Component {
public:
    static inline std::unordered_map<int, Ref<DoctorTutorial>> instances;  // by stage
    int stageId = 0;
    bool doneOneDoctorTutorial = false;

    void OnRoomUpgraded(Room& room) {}
    Routine delayStartTutorial() { return {}; }
    void StartDoctorTutorial() {}
};
