// Explains the first operating room and the first room for births.
#pragma once
#include "mechanics/progress/SurgeryTutorialBase.h"

class RoomVet;

class SurgeryTutorialVet final : public SurgeryTutorialBase {
public:
    Ref<SceneObject> surgeryTutorialPoint;  // where the camera looks

    Routine OnRoomShowPoint(Ref<RoomVet> room);
};
