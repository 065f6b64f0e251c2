// The bin of the medical and the beauty hospital.
#pragma once
#include "mechanics/BinBase.h"

class Trash final : public BinBase {
protected:
    void Forget(const SceneObject& item) override;
};
