// Takes pictures behind a curtain and hangs the films up, one after the other.
#pragma once
#include <vector>

#include "mechanics/rooms/CabinMachine.h"

class ModelView;
class Particles;

class XRayMachine final : public CabinMachine {
public:
    OwnRef<ModelView> curtainXrayBlendShape;  // 0: closed, 100: open
    std::vector<OwnRef<Particles>> XrayLights;
    std::vector<OwnRef<ModelView>> xrayBlendShapes;  // pulse with the rays
    std::vector<OwnRef<SceneObject>> xrayFilms;

    Routine Examine(Ref<PatientBase> patient) override;
    void LetGo(PatientBase& patient) override;

private:
    Routine XrayAnimation();
    void DrawCurtain(float from, float to, double seconds);
};
