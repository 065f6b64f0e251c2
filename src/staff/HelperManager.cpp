#include "staff/HelperManager.h"

#include "mechanics/rooms/RoomBase.h"
#include "mechanics/rooms/RoomObjectBase.h"

// Room by room, so that each opens again soon.
bool HelperManager::IsBefore(const RoomObjectBase& one, const RoomObjectBase& other,
                             const HelperBase&) const {
    auto number = [](const RoomObjectBase& thing) {
        return thing.parentRoom ? thing.parentRoom->roomIndex : 0;
    };
    return number(one) < number(other);
}
