// Now and then an owner wishes for something before the pet is treated.
#pragma once
#include "engine/Component.h"
#include "engine/SceneObject.h"

class PatientVet;
class RoomVet;

class SideMissionManagerVet : public Component, public Single<SideMissionManagerVet> {
public:
    enum class MissionType { GlassHeader, Ball, Vitamin, Spray };

    bool sideMissionReady = false;    // the next patient may have a wish
    bool sideMissionStarted = false;  // somebody has one
    MissionType currentMission = MissionType::GlassHeader;

    Routine SideMission(Ref<RoomVet> targetRoom, Ref<PatientVet> patient) { return {}; }
    void hardExit(RoomVet& targetRoom) {}  // the room has no more time for it
};
