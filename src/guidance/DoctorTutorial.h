// The first doctors of the human hospitals.
#pragma once
#include "mechanics/progress/DoctorTutorialBase.h"

// One on each department but the first.
class DoctorTutorial final : public DoctorTutorialBase {
public:
    Routine delayStartTutorial();  // the player has just begun to operate

protected:
    bool HasWorkIn(const RoomBase& room) const override;
};
