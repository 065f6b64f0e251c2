// The parts of a reception: the desk and the zone before it, waiting lines and a pile of money.
#pragma once
#include "engine/SceneObject.h"

class DeskBase;
class ReceptionLine;
class Storage;
struct HospitalPlan;

// The desk. Its component goes on the zone that is returned, and gets a ring then.
SceneObject& AddDeskZone(SceneObject& reception, const HospitalPlan& plan);
void AddDeskRing(DeskBase& desk);

Storage& AddDeskMoney(SceneObject& reception);

struct LinePlan {
    Vector3 firstSlot;  // the line goes east
    int places;
    float distance = 1.4f;  // from one to the next
    bool facesDesk = true;  // who stands first; else like the others
};
void PlaceLine(ReceptionLine& line, Storage& pile, const LinePlan& plan);
