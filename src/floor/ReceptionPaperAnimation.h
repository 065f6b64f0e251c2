// The paper that patients sign at the desk.
#pragma once
#include "engine/SceneObject.h"

class Animator;
class ModelView;
class PatientSpawnerV2;

// Each signed sheet stays on the desk until the next one is signed.
class ReceptionPaperAnimation : public Component {
public:
    Ref<PatientSpawnerV2> spawner;
    Ref<ModelView> skin1, skin2;
    bool busy = false;
    Ref<SceneObject> FakePaperTransform;  // carries the old sheet away

    // Called by the clips of the paper.
    void OpenSkin();
    void CloseSkin();
    void BusyOn() { busy = true; }
    void BusyOff() { busy = false; }
    void MoveOldPaper();
    void EndPaper();
};
