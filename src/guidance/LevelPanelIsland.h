// The map on the way from a finished hospital to the next one.
#pragma once
#include <array>

#include "guidance/MapIsland.h"

class LevelMapCamSwitch;
class VirtualCamera;

// An ambulance sails ahead, the next hospital is built before the player's eyes, and its button leads there.
// After the last one the first hospital gets a grander house. When the player opened the map, none of this
// happens.
class LevelPanelIsland final : public Component {
public:
    std::array<MapIsland, 3> islands;  // by the number of the hospital
    std::array<Ref<SceneObject>, 3>
        Ambulances;  // by the hospital that they sail to; to the first one none does
    Ref<LevelMapCamSwitch> camSwitch;
    Ref<VirtualCamera> cam;
    Ref<SceneObject> FakeLoading;  // shown, it leads into the next hospital

    float timer = 0, duration = 1;  // seconds of the zoom
    bool zoomIn = false;

    void OnStarted() override;
    void OnFrame() override;

private:
    Routine Visit(int last);
    Routine Unlock(int next);
    Routine Build(int next);
};
