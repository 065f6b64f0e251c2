// The nurses, doctors and premium helpers of the veterinary hospital.
#pragma once
#include "mechanics/staff/HelperBase.h"

// A nurse finishes the room where she has begun before she looks elsewhere.
class HelperVet final : public HelperBase {
public:
    Ref<RoomBase> currentRoom;  // of the last job; none once she goes to wait

protected:
    const StaffSettings& Settings() const override;
    bool FindJob() override;
    void Rest() override;
};
