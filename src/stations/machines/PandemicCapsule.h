// Shuts its patient in, fills up with steam and clears again.
#pragma once
#include <vector>

#include "engine/Math.h"
#include "mechanics/rooms/CabinMachine.h"

class ModelView;
class Particles;

class PandemicCapsule final : public CabinMachine {
public:
    OwnRef<SceneObject> PandemicDoorPanel;                 // the lid, on its hinge
    std::vector<OwnRef<ModelView>> PandemicDoorPanelMesh;  // its panes, of the material "glass"
    OwnRef<Particles> PandemicVFX;                         // inside
    OwnRef<Particles> tubeO2;                              // from the pipe

    Routine Examine(Ref<PatientBase> patient) override;

private:
    void TintPanes(Color color, double seconds);
};
