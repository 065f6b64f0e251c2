#include "vet/economy/CameraManagerVet.h"

#include "engine/Store.h"
#include "mechanics/HudBase.h"
#include "mechanics/ProgressBase.h"
#include "vet/floor/rooms/RoomVet.h"

namespace {
constexpr int kNone = -1;

// Goals that look locked have a sign beside them, which goes when they come.
void ShowSignInPlaceOf(SceneObject& goal, bool shown) {
    SceneObject* sign = goal.Parent() ? goal.Parent()->Child("GoalSign") : nullptr;
    if (sign) sign->SetActive(shown);
}

void HideOnFirstVisit(SceneObject& goal) {
    std::string key = Hospital().Key("starField").append(std::to_string(Hospital().Progress().currentLevel));
    if (Store().Has(key)) return;
    Store().SetInt(key, 1);
    goal.Hide();
    ShowSignInPlaceOf(goal, true);
}

void PopUp(SceneObject& goal) {
    PopIn(goal, 0.3);
    ShowSignInPlaceOf(goal, false);
    Hospital().Hud().DisableNeededLevel();
}
}  // namespace

void CameraManagerVet::OnCreated() {
    BecomeInstance();
    CameraDirector::OnCreated();
}

Tour CameraManagerVet::OverGoals(const std::vector<Ref<SceneObject>>& goals, int excepted) const {
    Tour tour{.gap = tutorialCamGap, .waitsForLevelUp = false};
    for (int i = 0; i < int(goals.size()); i++)
        tour.stops.push_back({.unlockObject = goals[size_t(i)], .isLate = i == excepted});
    tour.prepare = HideOnFirstVisit;
    tour.arrive = PopUp;
    tour.handsOver = true;
    return tour;
}

int CameraManagerVet::ShowNewUnlocks(const std::vector<Ref<SceneObject>>& unlocks,
                                     int unlockActiveExceptionIndex) {
    return ShowNewUnlocks(OverGoals(unlocks, unlockActiveExceptionIndex));
}

int CameraManagerVet::ShowNewGoals(const std::vector<Ref<SceneObject>>& goals, Trip::Step followUp) {
    Tour tour = OverGoals(goals, kNone);
    tour.followUp = std::move(followUp);
    return ShowNewUnlocks(std::move(tour));
}

int CameraManagerVet::ShowRoomUntilUpgradeDone(RoomBase& room, Vector3 gap, Vector3 specialRotation) {
    bool isWide = static_cast<RoomVet&>(room).currentRoom.customerPoints.size() >= 2;
    return WatchRoom(room, gap, specialRotation, isWide);
}
