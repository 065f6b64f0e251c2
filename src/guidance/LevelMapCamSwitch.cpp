#include "guidance/LevelMapCamSwitch.h"

#include <algorithm>

#include "engine/Clock.h"
#include "extensions/HospitalSwitch/HospitalSwitchController.h"

void LevelMapCamSwitch::OnStarted() {
    if (!HospitalSwitchController::IsMapAutoLoaded()) return;
    isSwitchTo = SwitchTo(HospitalSwitchController::LastActiveHospital());
    Object().SetPosition(Way().initialCamPos->Position());
}

void LevelMapCamSwitch::OnFrame() {
    constexpr float kRateToVet = 5, kNear = 0.5f;
    if (isSwitched) return;
    float rate = isSwitchTo == SwitchTo::Vet ? kRateToVet : duration;
    float share = std::clamp(float(Clock::Get().FrameSeconds()) * rate, 0.0f, 1.0f);
    Vector3 target = Way().TargetCamPos->Position();
    Object().SetPosition(glm::mix(Object().Position(), target, share));
    isSwitched = glm::distance(Object().Position(), target) < kNear;
}
