#include "content/hospital/pads/PeoplePads.h"

#include "emergency/EmergencyHelperUpgrade.h"
#include "staff/FirstHelper.h"
#include "staff/FirstHelperUpgrade.h"
#include "staff/Helper.h"
#include "staff/HelperUpgrade.h"
#include "staff/Loader.h"
#include "staff/LoaderUpgrade.h"
#include "stations/TanninAreaHelperUpgrade.h"

UpgradePoint* AddPeopleStaffPad(SceneObject& object, std::string_view kind, SceneObject& hiredWith) {
    if (kind == "TanningUp") return &object.Add<TanninAreaHelperUpgrade>();  // the area knows whom it is for
    if (kind == "EmergencyUp") return &object.Add<EmergencyHelperUpgrade>();
    if (kind == "LoaderUp") {
        auto& upgrade = object.Add<LoaderUpgrade>();
        upgrade.loaderForUpgrade = hiredWith.GetBelow<Loader>(true);
        return &upgrade;
    }
    auto& upgrade = object.Add<HelperUpgrade>();
    upgrade.helperForUpgrade = hiredWith.GetBelow<Helper>(true);
    return &upgrade;
}

HelperWelcome& AddPeopleWelcome(SceneObject& pad) { return pad.Add<FirstHelper>(); }
UpgradeTour& AddPeopleUpgradeTour(SceneObject& pad) { return pad.Add<FirstHelperUpgrade>(); }
