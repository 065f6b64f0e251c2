// Draws blood into a bag, which then flies into the cold store.
#pragma once
#include "engine/Math.h"
#include "mechanics/rooms/CabinMachine.h"

class ModelView;

class BloodDrawer final : public CabinMachine {
public:
    OwnRef<ModelView> bloodSkin;     // the blood in the bag: full at 0, gone at 100; the bag is its parent
    OwnRef<ModelView> tubeRenderer;  // its material "tube" is coloured
    Color emptyTubeColor{0.9f, 0.94f, 1}, fillTubeColor{0.9f, 0.28f, 0.3f};
    OwnRef<SceneObject> storageDoor, bloodStorage;

    Routine Examine(Ref<PatientBase> patient) override;

private:
    void PutAway();
};
