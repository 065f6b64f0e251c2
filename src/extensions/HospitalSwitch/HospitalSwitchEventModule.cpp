/*
 * Listens for the map being opened and closed by the player and passes both on as events with the
 * mission's ID.
 */
#include "extensions/HospitalSwitch/HospitalSwitchEventModule.h"

#include "extensions/HospitalSwitch/HospitalSwitchController.h"
#include "services/EventManager.h"

namespace Quillon::Extensions::HospitalSwitch {

// There hospitals are counted from 1.
void HospitalSwitchEventModule::OnCreated() {
    using Switch = HospitalSwitchController;
    Switch::OnMapOpened.Add(this, [] {
        EventManager::OnEvent({"MapOpened",
                               {{"missionID", EventManager::GetMissionID()},
                                {"currentHospitaID", Switch::LastActiveHospital() + 1}}});
    });
    // Leaving hospital 0 for hospital 1 is reported as 1 and 2: the active hospital changes only
    // through UnlockAndActivate, while the selection was stored at the tap.
    Switch::OnMapClosed.Add(this, [] {
        EventManager::OnEvent({"MapClosed",
                               {{"missionID", EventManager::GetMissionID()},
                                {"currentHospitaID", Switch::LastActiveHospital() + 1},
                                {"switchedHospitaID", Switch::LastSelectedHospitalOnUI() + 1}}});
    });
}

}  // namespace Quillon::Extensions::HospitalSwitch
