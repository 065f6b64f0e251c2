// The way from the map into the hospital that was chosen there.
#pragma once
#include "engine/interface/Button.h"
#include "extensions/HospitalSwitch/HospitalSwitchController.h"
#include "services/MervikVibration.h"

namespace Quillon::Extensions::HospitalSwitch {

// On an object that is always there: the button itself shows only when the choice was made.
class HospitalSwitchHospitalLoadButton final : public Component {
public:
    Ref<Button> button;

    void GetHospitalIndex(int hospital) { index = hospital; }
    void Load() const {
        MervikVibration::VibrateLight();
        HospitalSwitchController::LoadScene(
            HospitalSwitchController::Settings().hospitalSceneNames.at(size_t(index)));
    }

    void OnCreated() override {
        button->SetClick(this, [this] { Load(); });
        HospitalSwitchController::OnNeedPanel.Add(this, [this](int hospital) { GetHospitalIndex(hospital); });
    }

private:
    int index = 0;  // of the last one that was chosen
};

}  // namespace Quillon::Extensions::HospitalSwitch
