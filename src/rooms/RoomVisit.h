// One patient's stay in a treatment room.
#pragma once
#include "rooms/RoomLevel.h"

class Patient;
class XRayCabin;

// Which place the patient has, and what belongs to that place; a set needn't have all of it.
struct RoomVisit {
    Ref<Patient> patient;
    int place = -1;
    Ref<SceneObject> firstCheckPoint, checkPoint;  // on the way
    Ref<SceneObject> walkPoint, bed, endPoint;
    Ref<SurgeryPoint> surgeryPoint;
    Ref<ModelView> mattress;

    // Where the patient goes afterwards
    Ref<XRayCabin> cabin;
    bool xray = false, wantsDye = false;
};
