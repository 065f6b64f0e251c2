// The button on the HUD that opens the map.
#pragma once
#include "engine/Component.h"

namespace Quillon::Extensions::HospitalSwitch {

// Stands beside the button itself, and hides it until there is another hospital to go to.
class HospitalSwitchMapLoadButton final : public Component {
public:
    void Load() const;

    void OnCreated() override;
};

}  // namespace Quillon::Extensions::HospitalSwitch
