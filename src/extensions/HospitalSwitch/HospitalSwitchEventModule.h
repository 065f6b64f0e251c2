// Tells the statistics how the map is used.
#pragma once
#include "engine/Component.h"

namespace Quillon::Extensions::HospitalSwitch {

class HospitalSwitchEventModule final : public Component {
public:
    void OnCreated() override;
};

}  // namespace Quillon::Extensions::HospitalSwitch
