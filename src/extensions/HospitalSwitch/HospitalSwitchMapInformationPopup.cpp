#include "extensions/HospitalSwitch/HospitalSwitchMapInformationPopup.h"

#include "engine/interface/Image.h"
#include "engine/interface/Label.h"
#include "extensions/HospitalSwitch/HospitalSwitchController.h"

namespace Quillon::Extensions::HospitalSwitch {

void HospitalSwitchMapInformationPopup::OnCreated() {
    const HospitalSwitchConfig& config = HospitalSwitchController::Settings();
    size_t hospital = size_t(hospitalIndex);
    int level = HospitalSwitchController::GetHospitalLevel(hospitalIndex);
    bool isCurrent = hospitalIndex == HospitalSwitchController::LastActiveHospital();
    bool isFinished = level >= config.hospitalMaxLevels.at(hospital);

    levelText->SetText(std::to_string(level + 1));
    statusText->SetText(isCurrent ? "你在这儿!" : config.hospitalNames.at(hospital));
    const Color paint =
        isCurrent ? config.currentHospitalPopupBackground : config.nonCurrentHospitalPopupBackground;
    background->paint = {Mix(paint, {1, 1, 1}, 0.6f), paint};
    icon->icon = isCurrent    ? config.currentHospitalIcon
                 : isFinished ? config.maxedOutHospitalIcon
                              : config.inprogressHospitalIcon;
}

}  // namespace Quillon::Extensions::HospitalSwitch
