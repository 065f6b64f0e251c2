#include "content/veterinary/PetPads.h"

#include "vet/floor/staff/FirstHelperUpgradeVet.h"
#include "vet/floor/staff/FirstHelperVet.h"
#include "vet/floor/staff/HelperUpgradeVet.h"
#include "vet/floor/staff/HelperVet.h"
#include "vet/floor/staff/LoaderUpgradeVet.h"
#include "vet/floor/staff/LoaderVet.h"
#include "vet/floor/staff/PlayAreaHelperUpgrade.h"
#include "vet/floor/staff/WaiterUpgrade.h"

UpgradePoint* AddPetStaffPad(SceneObject& object, std::string_view kind, SceneObject& hiredWith) {
    if (kind == "LoaderUp") {
        auto& upgrade = object.Add<LoaderUpgradeVet>();
        for (LoaderVet* loader : hiredWith.AllBelow<LoaderVet>(true))
            upgrade.loadersToUpgrade.push_back(*loader);
        return &upgrade;
    }
    if (kind == "WaiterUp") return &object.Add<WaiterUpgrade>();        // the food area knows whom it is for
    if (kind == "PlayUp") return &object.Add<PlayAreaHelperUpgrade>();  // and so does the play field
    auto& upgrade = object.Add<HelperUpgradeVet>();
    upgrade.helperForUpgrade = hiredWith.GetBelow<HelperBase>(true);
    return &upgrade;
}

HelperWelcome& AddPetWelcome(SceneObject& pad) { return pad.Add<FirstHelperVet>(); }
UpgradeTour& AddPetUpgradeTour(SceneObject& pad) { return pad.Add<FirstHelperUpgradeVet>(); }
