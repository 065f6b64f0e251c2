// A patient's treatment, from lying down to getting up.
#pragma once
#include "rooms/Room.h"
#include "rooms/RoomVisit.h"

// Part of a visit, and lives as long as it. Every wait for a doctor ends when the surgery points say so; when
// the patient is taken away, the whole visit ends.
class Treatment {
public:
    Treatment(Room& room, RoomVisit& visit) : room(room), visit(visit) {}

    Routine Run();
    void patientInteraction();

    // ---- What happens while the doctor works, by kind of patient
    Routine EnlargeBreast();
    Routine ImplantHair();
    Routine EnlargeBottom();
    Routine Rejuvenate();
    Routine ChangeGender();
    Routine Tan();
    Routine RemoveHair();
    Routine SeeStars();
    Routine Exercise();
    Routine ClearAir();
    Routine StopMachines();
    Routine Massage();
    Routine EnlargeLips();
    Routine RepairTeeth();
    Routine HealSkin();
    Routine SmoothSkin();

    // ---- What follows at once
    Routine Breathe();
    Routine ShowLips();
    Routine GrowYoung();
    Routine RestartHairMachines();
    Routine ClearMind();
    Routine LetGo();

    // ---- When it is over
    void CountImplant();
    void ShowOtherGender();

private:
    Patient& Who() const { return *visit.patient; }
    SurgeryPoint& Point() const { return *visit.surgeryPoint; }
    SurgeryPoint* Station(int number) const;

    Routine SurgeryCoroutine();
    Routine PregnatCoroutine();
    Routine OtherSurgeryCoroutine();
    Routine patientEarlyInteraction();
    Routine HoldOn();
    void LetGoOfMachine();
    void LeanChairBack();
    void OpenStations();
    void HandOver();
    void ShowFirstTime(bool alarm);
    Routine StationDone(int number);

    Room& room;
    RoomVisit& visit;
};
