// What a treatment room holds at one of its levels.
#pragma once
#include <vector>

#include "engine/Ref.h"

class Animator;
class ModelView;
class Particles;
class RoomObject;
class SceneObject;
class SurgeryPoint;

// Further machines of one place.
struct extraOprationMachine {
    std::vector<Ref<Animator>> extraOprationMachineList;
};

// One set of a room. Lists are indexed by the place of a patient, 0 to 2, unless said otherwise; what a set
// doesn't have stays empty. There are as many places as customer points.
struct RoomLevel {
    Ref<SceneObject> roomLevel;                // all of the set hangs below it
    std::vector<Ref<RoomObject>> roomObjects;  // get dirty after a patient; any number
    std::vector<Ref<SceneObject>> roomWalls;   // variants; 0 is the usual one

    std::vector<Ref<SceneObject>> customerPoints;     // where a patient walks to
    std::vector<Ref<SceneObject>> sleepPoints;        // where it lies or sits
    std::vector<Ref<SceneObject>> endCustomerPoints;  // where it hops to when it gets up
    std::vector<Ref<SurgeryPoint>> surgeryPoints;     // where the doctor works

    std::vector<Ref<Animator>> curteinAnimators;  // flag "close"
    std::vector<Ref<Animator>> Machine;           // shakes while somebody works
    std::vector<::extraOprationMachine> extraOprationMachine;
    std::vector<Ref<ModelView>> ExtraSkinnedMeshRenderers;  // mattresses, which sink under a patient
    std::vector<Ref<Particles>> smokeParticle;

    // Whoever is stiff is drawn over the therapist's mat on a board, and holds on to its grips.
    Ref<SceneObject> therapyBoard, leftGrip, rightGrip;

    Ref<Animator> clinicDoc;       // a doctor who does the work alone; flag "peak"
    Ref<SceneObject> chairParent;  // the chair that turns to that doctor
    Ref<SceneObject> ElectricParticle;
};
