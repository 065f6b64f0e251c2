// Where the thing that a patient wants is handed over.
#pragma once
#include "floor/SideMissionManager.h"

class SideMissionDropPoint : public Component {
public:
    SideMissionManager::MissionType type = SideMissionManager::MissionType::Electric;

    void GetItemForMission();
    void ThrowItemIn(SceneObject& item);

    void OnZoneEnter(Collider& other) override;
};
