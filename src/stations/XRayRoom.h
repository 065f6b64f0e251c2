// A room with cabins where patients are examined after their treatment.
#pragma once
#include <vector>

#include "engine/Component.h"
#include "engine/SceneObject.h"

class Patient;
class XRayCabin;

class XRayRoom : public Component {
public:
    enum class RoomType { XRay = 0, BloodTest = 1 };
    RoomType type = RoomType::XRay;
    std::vector<Ref<XRayCabin>> cabins;
    std::vector<Ref<Patient>> waitingPatients;

    void SendPatientHere(Patient& patient) {}
};
