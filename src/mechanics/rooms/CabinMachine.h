// The machine in a cabin that works on the patient. Each kind has its own.
#pragma once
#include "engine/Component.h"
#include "engine/SceneObject.h"
#include "mechanics/rooms/HomePose.h"

class PatientBase;

class CabinMachine : public Component {
public:
    OwnRef<SceneObject> movingBed;  // carries its patient; none: they stay where they are
    HomePose home;                  // of all its parts, while it waits

    virtual void CallIn(PatientBase& patient) {}                     // they set out for the cabin
    virtual void LetIn() {}                                          // they stand in front of it
    virtual Routine Examine(Ref<PatientBase> patient) = 0;           // they are in place
    virtual void LetGo(PatientBase& patient) {}                      // they get up
    virtual Routine SeeOff(Ref<PatientBase> patient) { return {}; }  // they are out
    // The cabin is free again, even if a treatment was cut short.
    virtual void TidyUp();

    // ---- While nobody is inside
    virtual void ShowCharged(bool isCharged) {}  // open for the next one, or shut
    virtual void Refill() {}                     // something was brought
};
