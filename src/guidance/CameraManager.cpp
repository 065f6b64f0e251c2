#include "guidance/CameraManager.h"

#include "economy/Ownership.h"
#include "engine/Store.h"
#include "mechanics/progress/ProgressBase.h"
#include "mechanics/screen/HudBase.h"
#include "rooms/Room.h"

namespace {
bool isStarFieldOwnership(const SceneObject& thing) {
    auto* pad = thing.Get<Ownership>();
    return pad && (pad->_Type == Ownership::Type::StarField || pad->_Type == Ownership::Type::CraftingArea);
}
}  // namespace

void CameraManager::OnCreated() {
    BecomeInstance();
    CameraDirector::OnCreated();
}

int CameraManager::ShowRoomUntilUpgradeDone(RoomBase& upgraded, Vector3 gap, Vector3 specialRotation) {
    auto& room = static_cast<Room&>(upgraded);
    if (room.midRoom && SamePlace(specialRotation, {})) specialRotation = {50, 0, 0};
    return WatchRoom(room, gap, specialRotation, room.currentRoom.customerPoints.size() >= 2);
}

int CameraManager::ShowNewGoals(const std::vector<Ref<SceneObject>>& goals, Trip::Step ExtraShowCR) {
    Tour tour;
    for (auto& goal : goals)
        if (goal && goal->IsShown())
            tour.stops.push_back(
                {.unlockObject = goal, .unlockIndex = isStarFieldOwnership(*goal), .scale = true});
    tour.waitsForLevelUp = false;
    tour.ExtraShowCR = std::move(ExtraShowCR);
    tour.prepare = [](SceneObject& goal) {
        if (!isStarFieldOwnership(goal)) return;
        int level = Hospital().Progress().currentLevel;
        Store().SetInt(Hospital().Key("starField").append(std::to_string(level)).append(goal.Name()), 1);
        Hospital().Hud().DisableNeededLevel();
    };
    return ShowNewUnlocks(std::move(tour));
}
