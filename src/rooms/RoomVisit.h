// One patient's stay in a treatment room.
#pragma once
#include "mechanics/rooms/RoomBase.h"
#include "rooms/RoomLevel.h"

class Patient;
class XRayCabin;

// Which place the patient has, and what belongs to that place; a set needn't have all of it.
struct RoomVisit : RoomStay {
    Ref<Patient> patient;
    Ref<SceneObject> firstCheckPoint;  // before the other one
    Ref<SceneObject> endPoint;
    Ref<SurgeryPoint> surgeryPoint;
    Ref<ModelView> mattress;

    // Where the patient goes afterwards
    Ref<XRayCabin> cabin;
    bool xray = false, wantsDye = false;
};
