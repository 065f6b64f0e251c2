// Shuts its patient in, fills up with steam and clears again.
#pragma once
#include <vector>

#include "engine/Math.h"
#include "mechanics/CabinMachine.h"

class ModelView;
class Particles;

class PandemicCapsule final : public CabinMachine {
public:
    Ref<SceneObject> PandemicDoorPanel;                 // the lid, on its hinge
    std::vector<Ref<ModelView>> PandemicDoorPanelMesh;  // its panes, of the material "glass"
    Ref<Particles> PandemicVFX;                         // inside
    Ref<Particles> tubeO2;                              // from the pipe

    Routine Examine(Ref<PatientBase> patient) override;
    void OnCloned(const CloneMap& copies) override;

private:
    void TintPanes(Color color, double seconds);
};
