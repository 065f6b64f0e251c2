// A line of patients for whatever rooms the hospital has.
#pragma once
#include <vector>

#include "mechanics/ReceptionLine.h"

class Animator;
class Patient;
class ReceptionPaperAnimation;
class Room;

// Brings as many patients as a room has places, of the kind that the room treats. Served, it claims a free
// room, fills it and is paid once. In the medical hospital everybody signs at the desk first.
class PatientSpawnerV2 : public ReceptionLine {
public:
    Ref<SceneObject> exitPosition;
    Ref<SceneObject> signPosition;       // none: nobody signs here
    Ref<SceneObject> signPositionRight;  // for a stretcher
    std::vector<Ref<Animator>> paperAnims;
    std::vector<Ref<ReceptionPaperAnimation>> receptionPaperAnimation;
    Ref<SceneObject> oldPaper;  // the signed one left on the desk
    Ref<SceneObject> ThematicSurgeryFirstCheckPoint;
    int StateID = 0;
    bool Isbusy = false;  // a patient is being taken, until the ring is full
    bool justChanged = false;
    bool receptionSignAnimationComplate = false;
    Vector3 ForwardNurseDefaultLocalRotate{0};
    int ExtraPatient = 0;  // slots taken by patients who need two

    Routine SpawnPatient() override;
    Routine SpawnInstant();  // the first tutorial's patient
    Routine StartTaking();
    Routine waitReceptionSignPosition(Ref<Patient> patient, Ref<Animator> paperAnim);
    Routine WaitIKDisabledCR(Ref<Patient> patient);
    Routine SpawnMoneyCR(Vector3 position, int value);
    void AssignGoRoom();
    Patient* SelectPatientForRoom(const Room& room) const;
    void SpawnMoney(Vector3 position, int value);
    void SpawnIncomeMoney(int amount);

    void OnCreated() override;
    void Describe(Report& report) const override;

protected:
    const LineSettings& Settings() const override;
    int ExtraSlots(const WalkingCustomer& patient) const override;
};
