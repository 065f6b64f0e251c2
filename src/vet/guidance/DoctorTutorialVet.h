// The first doctors of the veterinary hospital.
#pragma once
#include "mechanics/progress/DoctorTutorialBase.h"

// One on each department. A doctor operates or helps a litter into the world, so they come with the first
// room that the player makes for that.
class DoctorTutorialVet final : public DoctorTutorialBase {
protected:
    bool HasWorkIn(const RoomBase& room) const override;
};
