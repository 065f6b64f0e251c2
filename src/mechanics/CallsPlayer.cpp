#include "mechanics/CallsPlayer.h"

#include "mechanics/HandStackBase.h"

std::optional<PlayerCall> CallForSupplies(std::string_view item, bool isDry, PlayerCall call) {
    bool isCarried = Hospital().Hand().FindCarried(item);
    if (!isCarried && !isDry) return {};
    call.urgency = isCarried ? Urgency::Delivery : Urgency::Supplies;
    if (!isCarried) call.lacks = item;
    return call;
}
