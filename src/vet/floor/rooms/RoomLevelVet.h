// What a treatment room for pets holds at one of its levels.
#pragma once
#include <vector>

#include "engine/Ref.h"

class Animator;
class RoomObjectVet;
class SceneObject;
class SurgeryPointVet;

// What the patient of one place uses, and leaves dirty.
struct CustomerObjectVet {
    std::vector<Ref<RoomObjectVet>> customerObject;
};

// One set of a room. Lists are indexed by the place of a patient, 0 to 2; there are as many places as
// customer points.
struct RoomLevelVet {
    Ref<SceneObject> roomLevel;                   // all of the set hangs below it
    std::vector<Ref<RoomObjectVet>> roomObjects;  // any number
    std::vector<Ref<SceneObject>> roomWalls;

    std::vector<Ref<SceneObject>> customerPoints;  // the owner stands here
    std::vector<Ref<SceneObject>> sleepPoints;     // the pet lies here
    std::vector<Ref<SceneObject>> animalPoints;    // where it waits once it is healed
    std::vector<CustomerObjectVet> customerObject;
    std::vector<Ref<SurgeryPointVet>> surgeryPoints;
    std::vector<Ref<Animator>> curteinAnimators;  // flag "close"
};
