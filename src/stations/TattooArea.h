// The tattoo chair in the hall.
#pragma once
#include <string>

#include "floor/Patient.h"
#include "mechanics/rooms/AttendedPlace.h"

// Treated patients look through the catalogue in line: two of them stand, the last one sits. The first gets
// into the chair as soon as somebody is there to work, shows off the new tattoo, pays and leaves. While the
// player is away the needle rests, and goes on from there.
//
// A scene may put an attendant here, who does all of it without the player.
class TattooArea final : public AttendedPlace, public Single<TattooArea> {
public:
    // ---- What the scene sets. The last place of the line is a seat, with a spot on it
    Ref<SceneObject> FirstDoorPosition, state2CheckPoint;  // on the way here; the second for some kinds only
    Ref<SceneObject> chairSitPosition, endJumpPoint;
    std::string tattooAnimator;  // the controller by which patients move here
    Ref<Animator> tattoMachine;

    bool working = false;  // somebody has the chair

    Ref<SceneObject> armRest;  // under the needle
    void SendCustomerHere(Patient& patient);
    void CatologOn(const Patient& patient, bool sit);

    void OnCreated() override;
    void Describe(Report& report) const override;

protected:
    const char* Service() const override { return "tattoo"; }
    void PlayerCame() override { restsUntil = 0; }
    void Proceed() override;
    void ShowPlayer(bool works) override;

private:
    // ---- A patient's visit
    Routine SendPatientHere(Ref<Patient> patient);
    Routine WaitForChair(Ref<Patient> patient);
    Routine WalkIn(Ref<Patient> patient);
    Routine WaitInLine(Ref<Patient> patient);
    Routine TakePlace(Ref<Patient> patient, int place);
    Routine TattooAnimation(Ref<Patient> patient);
    void TattoToNormal(Patient& patient) const;

    void PutArmOut(Patient& patient, bool isOut) const;
    void EndWork();

    double restsUntil = 0;       // game time: the next one isn't called before
    Vector3 defaultLocalPos{0};  // of the catalogue
    Quaternion defaultLocalQua{1, 0, 0, 0};
};
