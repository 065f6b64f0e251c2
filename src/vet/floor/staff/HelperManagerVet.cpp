#include "vet/floor/staff/HelperManagerVet.h"

#include "mechanics/rooms/RoomBase.h"
#include "mechanics/rooms/RoomObjectBase.h"
#include "vet/floor/staff/HelperVet.h"

// The nearest first, but a nurse stays in her room while anything is dirty there. Premium helpers just take
// the nearest.
bool HelperManagerVet::IsBefore(const RoomObjectBase& one, const RoomObjectBase& other,
                                const HelperBase& helper) const {
    const Ref<RoomBase>& room = static_cast<const HelperVet&>(helper).currentRoom;
    if (room && !helper.isPremium) {
        bool isHere = one.parentRoom == room;
        if (isHere != (other.parentRoom == room)) return isHere;
    }
    auto distance = [&](const RoomObjectBase& thing) {
        return glm::distance(thing.Object().Position(), helper.Object().Position());
    };
    return distance(one) < distance(other);
}
