#include "mechanics/staff/StaffPoint.h"

#include "mechanics/player/PlayerBase.h"
#include "mechanics/progress/SaveBase.h"
#include "porting/AD.h"

std::string StaffPoint::Names(bool parentFirst) const {
    std::string parent = Object().Parent() ? Object().Parent()->Name() : std::string();
    return parentFirst ? parent + Object().Name() : Object().Name() + parent;
}

void StaffPoint::Complete(bool fromMoney) {
    Hospital().Player().PlayerBusy(false);
    GrantAmmunition();
    owned = true;
    RaiseStaff();
    Hospital().Save().SaveHelperUpgrade(prefKey, true);
    Object().Hide();
    OpenUp();
    OnStaffRaised(PiggySpot());
    LeaveCompass();
    if (fromMoney) Kx::AD::OpenPlaque("level_win");
}
