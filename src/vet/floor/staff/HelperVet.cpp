#include "vet/floor/staff/HelperVet.h"

#include "vet/floor/rooms/RoomVet.h"

const StaffSettings& HelperVet::Settings() const {
    static constexpr StaffSettings settings;
    return settings;
}

bool HelperVet::FindJob() {
    bool hasFound = HelperBase::FindJob();
    currentRoom = hasFound ? Job()->Object().GetInParents<RoomVet>() : nullptr;
    return hasFound;
}
