#include "extensions/HospitalSwitch/HospitalSwitchMapPlayablePlayer.h"

#include "engine/drawing/Particles.h"
#include "extensions/HospitalSwitch/HospitalSwitchController.h"

namespace Quillon::Extensions::HospitalSwitch {

void HospitalSwitchMapPlayablePlayer::OnStarted() {
    if (!HospitalSwitchController::IsMapAutoLoaded() ||
        HospitalSwitchController::LastActiveHospital() != index)
        return;
    for (const Cue& cue : timeline) CallLater(cue.at, [effect = cue.effect] { effect->Play(); });
}

}  // namespace Quillon::Extensions::HospitalSwitch
