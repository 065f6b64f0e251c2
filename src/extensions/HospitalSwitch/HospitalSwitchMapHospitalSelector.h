// Tells which hospital of the map the player touches.
#pragma once
#include <vector>

#include "engine/SceneObject.h"
#include "extensions/HospitalSwitch/HospitalSwitchController.h"

namespace Quillon::Extensions::HospitalSwitch {

// A building that can be chosen, if the player has been there.
class HospitalSwitchMapHospital final : public Component {
public:
    explicit HospitalSwitchMapHospital(int hospital) : index(hospital) {}
    const int index;

    bool IsOpen() const { return HospitalSwitchController::IsHospitalUnlocked(index); }
    void OnTap() override {
        if (IsOpen()) HospitalSwitchController::ActivateHospitalSwitchPanel(index);
    }
};

// One choice at a time: the next touch counts once the panel of the last one has closed. On the way from a
// finished hospital to the next one there is nothing to choose.
class HospitalSwitchMapHospitalSelector final : public Component {
public:
    std::vector<Ref<HospitalSwitchMapHospital>> hospitals;  // where two are near, the first one counts
    bool isHospitalSelected = false;

    void ResetSelected() { isHospitalSelected = false; }

    void OnCreated() override;
    void OnFrame() override;

private:
    void Select(Vector2 touch);
};

}  // namespace Quillon::Extensions::HospitalSwitch
