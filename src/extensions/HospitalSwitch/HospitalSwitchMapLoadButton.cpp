#include "extensions/HospitalSwitch/HospitalSwitchMapLoadButton.h"

#include "engine/interface/Button.h"
#include "extensions/HospitalSwitch/HospitalSwitchController.h"
#include "services/MervikVibration.h"

namespace Quillon::Extensions::HospitalSwitch {

void HospitalSwitchMapLoadButton::OnCreated() {
    constexpr double kUntilReached = 1;  // this hospital itself may be the one that opens the map
    Object().Get<Button>()->onClick.Add(this, [this] { Load(); });
    CallLaterReal(kUntilReached, [this] {
        if (!HospitalSwitchController::IsUnlocked()) Object().Hide();
    });
}

void HospitalSwitchMapLoadButton::Load() const {
    MervikVibration::VibrateLight();
    HospitalSwitchController::LoadScene(HospitalSwitchController::Settings().mapSceneName);
}

}  // namespace Quillon::Extensions::HospitalSwitch
