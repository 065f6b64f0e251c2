// A cabin of the medical and the beauty hospital. Its room's kind decides what happens inside.
#pragma once
#include <vector>

#include "mechanics/rooms/CabinBase.h"

class XRayRoom;

class XRayCabin final : public CabinBase {
public:
    OwnRef<XRayRoom> parentRoom;

    // ---- Some kinds give every guest a fresh towel. New ones are laid out when the last is gone.
    int tovelLife = 0;
    std::vector<OwnRef<SceneObject>> towels;

    void CheckXrayBatteryLifes() override;
    void OnStarted() override;

protected:
    CabinRoomBase& Room() const override;
    void Welcome(PatientBase& patient) override;
    void Dress(PatientBase& patient) override;
    SceneObject* CheckPointFor(const PatientBase& patient) const override;
    void XRayAvailable() override;
    void CountDrop() override;

private:
    void ShowTowels();
};
