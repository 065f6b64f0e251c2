// Puts things on the map as the player gets on.
#pragma once
#include "extensions/HospitalSwitch/HospitalSwitchController.h"

namespace Quillon::Extensions::HospitalSwitch {

// Where it doesn't work its object stays as it is.
class HospitalSwitchMapSceneObjectActivator final : public Component {
public:
    static constexpr int kOrder = -1;  // before a journey over the map begins

    int minimumHospitalIndexForActivation = 0;
    bool worksOnAutoTrigger = false;   // on the way from a finished hospital to the next one
    bool worksOnManualTrigger = true;  // when the player has opened the map
    bool isDeactivate = false;         // hidden from that hospital on
    bool setScaleToOne = false;

    void Activate() { Object().Show(); }

    void OnStarted() override {
        if (!(HospitalSwitchController::IsMapAutoLoaded() ? worksOnAutoTrigger : worksOnManualTrigger))
            return;
        if (setScaleToOne) Object().SetLocalScale(1.0f);
        bool isReached = HospitalSwitchController::IsHospitalUnlocked(minimumHospitalIndexForActivation);
        Object().SetActive(isReached != isDeactivate);
    }
};

}  // namespace Quillon::Extensions::HospitalSwitch
