#include "mechanics/player/CallsPlayer.h"

#include "engine/SceneObject.h"
#include "mechanics/player/HandStackBase.h"

CallsPlayer::~CallsPlayer() { std::erase(all, this); }

bool CallsPlayer::IsThere() const {
    if (!component) component = dynamic_cast<const Component*>(this);
    return component->IsAlive() && component->Object().IsShown();
}

PlayerCall CallForSupplies(std::string_view item, bool isDry, PlayerCall call) {
    bool isCarried = Hospital().Hand().FindCarried(item);
    call.urgency = isCarried ? Urgency::Delivery : isDry ? Urgency::Supplies : Urgency::OnDemand;
    if (!isCarried) call.lacks = item;
    return call;
}
