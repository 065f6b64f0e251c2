// The equipment of a treatment room for pets at one of its levels.
#pragma once
#include "mechanics/rooms/RoomLevelBase.h"

class RoomObjectVet;
class SurgeryPointVet;

// Things that the patient of one place uses, and leaves dirty.
struct CustomerObjectVet {
    std::vector<Ref<RoomObjectVet>> customerObject;
};

// One set of a room. Lists are indexed by the place of a patient.
struct RoomLevelVet : RoomLevelOf<RoomObjectVet, SurgeryPointVet> {
    std::vector<Ref<SceneObject>> animalPoints;  // where the pet waits once it is healed
    std::vector<CustomerObjectVet> customerObject;
};
