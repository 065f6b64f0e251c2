// The camera director of the veterinary hospital.
#pragma once
#include "mechanics/CameraDirector.h"

class CameraManagerVet final : public CameraDirector, public Single<CameraManagerVet> {
public:
    void OnCreated() override;

protected:
    bool IsCameraTakenFirst() const override { return true; }
};
