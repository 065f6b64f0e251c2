#include "staff/HelperManager.h"

#include <algorithm>

#include "engine/Clock.h"
#include "mechanics/rooms/RoomBase.h"
#include "mechanics/rooms/RoomObjectBase.h"

// Room by room, so that each opens again soon. But a nurse who can't keep up would never get to the last room
// of her department: what has waited for long goes first.
bool HelperManager::IsBefore(const RoomObjectBase& one, const RoomObjectBase& other,
                             const HelperBase&) const {
    constexpr double kLong = 120;
    double longAgo = Clock::Get().GameSeconds() - kLong;
    if (std::min(one.dirtySince, other.dirtySince) < longAgo) return one.dirtySince < other.dirtySince;
    auto number = [](const RoomObjectBase& thing) {
        return thing.parentRoom ? thing.parentRoom->roomIndex : 0;
    };
    return number(one) < number(other);
}
