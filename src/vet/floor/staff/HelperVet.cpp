#include "vet/floor/staff/HelperVet.h"

#include "mechanics/rooms/RoomBase.h"

const StaffSettings& HelperVet::Settings() const {
    static constexpr StaffSettings settings;
    return settings;
}

bool HelperVet::FindJob() {
    bool hasFound = HelperBase::FindJob();
    currentRoom = hasFound ? Job()->Object().GetInParents<RoomBase>() : nullptr;
    return hasFound;
}
