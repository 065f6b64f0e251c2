// Phones with little memory get a simpler picture, and no vibration until the player asks for it.
#pragma once
#include "engine/Device.h"
#include "engine/Event.h"
#include "engine/SceneObject.h"
#include "engine/Store.h"

class AutoPerformance final : public Component {
public:
    static inline PerRun<bool> isPictureSimple;

    void CheckMemory(int megabytes = Device::Megabytes()) {
        if (megabytes >= 2500) return;
        isPictureSimple = true;
        Store().SetInt("VibrationBlocked", 1);
    }
};
