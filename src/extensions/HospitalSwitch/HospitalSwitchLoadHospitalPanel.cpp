#include "extensions/HospitalSwitch/HospitalSwitchLoadHospitalPanel.h"

#include "engine/Input.h"
#include "engine/interface/Button.h"
#include "engine/interface/Image.h"
#include "engine/interface/Interface.h"
#include "engine/interface/Label.h"
#include "engine/interface/Pop.h"
#include "extensions/HospitalSwitch/HospitalSwitchController.h"
#include "services/MervikVibration.h"

namespace Quillon::Extensions::HospitalSwitch {

void HospitalSwitchLoadHospitalPanel::OnCreated() {
    HospitalSwitchController::OnNeedPanel.Add(this, [this](int hospital) { ActivatePanel(hospital); });
    close->SetClick(this, [this] { DisablePanel(); });
}

void HospitalSwitchLoadHospitalPanel::ActivatePanel(int hospital) {
    hospitalNameText->SetText(HospitalSwitchController::Settings().hospitalNames.at(size_t(hospital)));
    hospitalLevelText->SetText(std::to_string(HospitalSwitchController::GetHospitalLevel(hospital) + 1));
    moneyImage->icon = HospitalSwitchController::GetCurrencyIcon(hospital);
    panel->Show();
    MervikVibration::VibrateLight();
}

void HospitalSwitchLoadHospitalPanel::OnFrame() {
    const Vector2 touch = Input::PointerPosition();
    if (!Input::IsPointerDown() || !panel->IsShown() || Interface::IsSecondTap(touch)) return;
    const UiRect& rect = card->Rect();
    Vector2 aside = glm::abs(touch - rect.ScreenCenter()) * 2.0f;
    if (glm::any(glm::greaterThan(aside, rect.ScreenSize()))) DisablePanel();
}

void HospitalSwitchLoadHospitalPanel::DisablePanel() {
    constexpr double kOutro = 0.12;
    if (!panel->IsShown() || IsScheduled(closing)) return;
    MervikVibration::VibrateLight();
    card->Close(*panel);
    closing = CallLaterReal(kOutro, [] { HospitalSwitchController::HandlePanelDisable(); });
}

}  // namespace Quillon::Extensions::HospitalSwitch
