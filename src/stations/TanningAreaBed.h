// A sun bed. Guests get up from it brown.
#pragma once
#include "mechanics/rooms/ServiceSpot.h"

class Animator;

class TanningAreaBed final : public ServiceSpot {
public:
    Ref<SceneObject> patientBedPoint;  // on it
    Ref<Animator> bedAnimator;         // flag "clean", trigger "operation"

protected:
    Routine Serve(Ref<PatientBase> patient) override;
    Routine SayGoodbye(Ref<PatientBase> patient) override;
    Routine SendHome(PatientBase& patient) override;
    void ShowClean() override;
    float PlayerSeconds() const override;

    void Began(Worker who) override;
    void Paused(Worker who) override;
    void Finished(Worker who) override;

private:
    static Tween HopTo(PatientBase& patient, const SceneObject& place);
};
