// Stands in each hospital and tells that the player has come.
#pragma once
#include "engine/Component.h"

namespace Quillon::Extensions::HospitalSwitch {

class HospitalSwitchHospitalUnlockNotifier final : public Component {
public:
    int index = 0;  // of the hospital

    void Notify() const;

    void OnCreated() override { Notify(); }
};

}  // namespace Quillon::Extensions::HospitalSwitch
