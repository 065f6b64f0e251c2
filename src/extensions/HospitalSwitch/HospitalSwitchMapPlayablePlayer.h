// A show on the map for the player who has just finished a hospital.
#pragma once
#include <vector>

#include "engine/SceneObject.h"

class Particles;

namespace Quillon::Extensions::HospitalSwitch {

class HospitalSwitchMapPlayablePlayer final : public Component {
public:
    struct Cue {
        double at;  // seconds after the map has opened
        Ref<Particles> effect;
    };
    std::vector<Cue> timeline;
    int index = 0;  // of the hospital that it belongs to

    void OnStarted() override;
};

}  // namespace Quillon::Extensions::HospitalSwitch
