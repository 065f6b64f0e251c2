#include "extensions/HospitalSwitch/HospitalSwitchMapHospitalSelector.h"

#include <algorithm>

#include "engine/Input.h"
#include "engine/drawing/CameraBrain.h"
#include "engine/interface/Screen.h"
#include "extensions/HospitalSwitch/HospitalSwitchController.h"

namespace Quillon::Extensions::HospitalSwitch {

void HospitalSwitchMapHospitalSelector::OnCreated() {
    HospitalSwitchController::OnPanelDisabled.Add(this, [this] { ResetSelected(); });
}

void HospitalSwitchMapHospitalSelector::OnFrame() {
    if (!Input::Touches().empty()) Select(Input::Touches().front().position);
}

void HospitalSwitchMapHospitalSelector::Choose(const HospitalSwitchMapHospital& hospital) {
    if (HospitalSwitchController::IsMapAutoLoaded() || isHospitalSelected || !hospital.IsOpen()) return;
    isHospitalSelected = true;
    HospitalSwitchController::ActivateHospitalSwitchPanel(hospital.index);
}

void HospitalSwitchMapHospitalSelector::Select(Vector2 touch) {
    Vector2 screen = Screen::Size();
    float radius =
        HospitalSwitchController::Settings().hospitalSelectionRadius * std::max(screen.x, screen.y);
    for (const auto& hospital : hospitals) {
        Vector2 place = CameraBrain::Instance()->ToView(hospital->Object().Position()) * screen;
        if (hospital->IsOpen() && glm::distance(place, touch) < radius) return Choose(*hospital);
    }
}

}  // namespace Quillon::Extensions::HospitalSwitch
