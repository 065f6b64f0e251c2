// Pulls the bad tooth, shows it around and throws it away.
#pragma once
#include "engine/Tween.h"
#include "engine/drawing/Particles.h"

class DentalRemoveOperation : public Component {
public:
    Ref<SceneObject> DentalTemplate;          // hidden; what is pulled is a copy
    Ref<SceneObject> MachineParentTransform;  // the tongs
    Ref<Particles> removePartVFX;

    void RemoveDentalFromPatient() { Run(Remove()); }

private:
    Routine Remove();

    Ref<SceneObject> tooth;  // the same one every time
};
