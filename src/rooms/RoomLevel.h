// The equipment of a treatment room at one of its levels.
#pragma once
#include "mechanics/rooms/RoomLevelBase.h"

class ModelView;
class Particles;
class RoomObject;
class SurgeryPoint;

// Further machines of one place.
struct extraOprationMachine {
    std::vector<Ref<Animator>> extraOprationMachineList;
};

// One set of a room. Lists are indexed by the place of a patient; what a set doesn't have stays empty.
struct RoomLevel : RoomLevelOf<RoomObject, SurgeryPoint> {
    std::vector<Ref<SceneObject>> endCustomerPoints;  // where a patient hops to when it gets up

    std::vector<Ref<Animator>> Machine;  // shakes while somebody works
    std::vector<::extraOprationMachine> extraOprationMachine;
    std::vector<Ref<ModelView>> ExtraSkinnedMeshRenderers;  // mattresses, which sink under a patient
    std::vector<Ref<Particles>> smokeParticle;

    // Stiff patients are drawn over the therapist's mat on a board, and holds on to its grips.
    Ref<SceneObject> therapyBoard, leftGrip, rightGrip;

    Ref<Animator> clinicDoc;       // a doctor who does the work alone; flag "peak"
    Ref<SceneObject> chairParent;  // the chair that turns to that doctor
    Ref<SceneObject> ElectricParticle;
};
