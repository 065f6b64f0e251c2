// How a patient gets onto the bed and off it again.
#pragma once
#include "rooms/Room.h"
#include "rooms/RoomVisit.h"

// Part of a visit, and lives as long as it.
class Bedside {
public:
    Bedside(Room& room, RoomVisit& visit) : room(room), visit(visit) {}

    void PrepareWalkPoint();
    Routine LeaveWheels();  // wheelchair or stretcher
    Routine LieDown();
    Routine TurnToDoctor();  // in the chair of a clinic doctor
    Routine GetUp();

    // ---- By kind of room
    void PlaceStepsBesideBed();
    void PlaceStepsBesideCouch();
    Routine HopOnBed();
    Routine LeanBack();
    Routine SlideOnCouch();
    Routine ClimbMaternityBed();
    Routine LieOnTalkingCouch();
    Routine SitInChair();

    Routine WakeSlowly();
    Routine RiseFromChair();
    Routine WakeRefreshed();

private:
    Patient& Who() const { return *visit.patient; }
    SceneObject& Body() const;
    Animator& Figure() const;
    bool HasClinicDoctor() const { return bool(room.currentRoom.clinicDoc); }
    Routine RockStretcher();
    void Pay();
    Routine Rest(float seconds, float withoutDoctor);  // the second is added where no doctor waits
    Routine HopOff();
    Routine SpinWithJoy();
    Routine SayGoodbye();

    Room& room;
    RoomVisit& visit;
};
