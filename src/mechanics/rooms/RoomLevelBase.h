// The equipment of a treatment room at one of its levels.
#pragma once
#include <vector>

#include "engine/Ref.h"

class Animator;
class SceneObject;

// One set of furniture. Lists are indexed by the place of a patient, 0 to 2, unless said otherwise; what a
// set doesn't have stays empty. There are as many places as customer points.
struct RoomLevelBase {
    Ref<SceneObject> roomLevel;                    // all of the set hangs below it
    std::vector<Ref<SceneObject>> roomWalls;       // variants; 0 is the usual one
    std::vector<Ref<SceneObject>> customerPoints;  // where a patient walks to
    std::vector<Ref<SceneObject>> sleepPoints;     // where it lies or sits
    std::vector<Ref<Animator>> curteinAnimators;   // flag "close"
};

// With the things and the work places of one hospital's own classes.
template <class Thing, class WorkPlace>
struct RoomLevelOf : RoomLevelBase {
    std::vector<Ref<Thing>> roomObjects;        // get dirty after a patient; any number
    std::vector<Ref<WorkPlace>> surgeryPoints;  // where the doctor works
};

// None beyond the end, or for somebody without a place.
template <class T>
T AtPlace(const std::vector<T>& list, int place) {
    return place >= 0 && place < int(list.size()) ? list[size_t(place)] : T();
}
