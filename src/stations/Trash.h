// The bin of the medical and the beauty hospital.
#pragma once
#include "mechanics/rooms/BinBase.h"

class Trash final : public BinBase {
protected:
    void Forget(const SceneObject& item) override;
};
