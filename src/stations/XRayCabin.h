// One cabin of such a room. It uses up what the player or a loader brings.
#pragma once
#include <string>

#include "engine/Component.h"
#include "engine/SceneObject.h"

class Patient;
class XRayRoom;

class XRayCabin : public Component {
public:
    Ref<XRayRoom> parentRoom;
    int stageID = 0;
    bool working = false;
    int batteryLife = 0, maxItemForCabin = 9;
    std::string itemName = "Battery";
    Ref<SceneObject> takePoint;

    bool IsItemNeeded() const { return batteryLife < maxItemForCabin; }
    void SendPatientHere(Patient& patient) {}
};
