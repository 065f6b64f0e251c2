// What stands in a cabin and works on the patient. Each kind has its own.
#pragma once
#include "engine/Component.h"
#include "engine/SceneObject.h"

class Patient;

class CabinMachine : public Component {
public:
    Ref<SceneObject> movingBed;  // carries who lies on it; none: the patient stays where they are

    virtual void CallIn(Patient& patient) {}            // they set out for the cabin
    virtual Routine Examine(Ref<Patient> patient) = 0;  // they are in place
    virtual void LetGo(Patient& patient) {}             // they get up
    virtual void TidyUp() {}                            // the cabin is free again

    void OnCloned(const CloneMap& copies) override { copies.Relink(movingBed); }
};
