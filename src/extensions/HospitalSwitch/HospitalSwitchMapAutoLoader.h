// A button that leads into one certain hospital.
#pragma once
#include "engine/interface/Button.h"
#include "extensions/HospitalSwitch/HospitalSwitchController.h"

namespace Quillon::Extensions::HospitalSwitch {

class HospitalSwitchMapAutoLoader final : public Component {
public:
    int targetHospital = 0;
    Ref<Button> button;

    void Load() const {
        HospitalSwitchController::LoadScene(
            HospitalSwitchController::Settings().hospitalSceneNames.at(size_t(targetHospital)));
    }

    void OnCreated() override {
        button->SetClick(this, [this] { Load(); });
    }
};

}  // namespace Quillon::Extensions::HospitalSwitch
