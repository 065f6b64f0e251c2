#include "vet/economy/CameraManagerVet.h"

#include "engine/Store.h"
#include "mechanics/progress/ProgressBase.h"
#include "mechanics/screen/HudBase.h"
#include "vet/floor/rooms/RoomManagerVet.h"
#include "vet/floor/rooms/RoomVet.h"

namespace {
constexpr int kNone = -1;

// Until a goal comes, something marks its place.
void ShowMarkOf(const SceneObject& goal, bool shown) {
    SceneObject* mark = goal.Parent() ? goal.Parent()->Child(CameraManagerVet::MarkOf(goal)) : nullptr;
    if (mark) mark->SetActive(shown);
}

// A new player finds the first room dirty.
void CleanFirstRoom() {
    for (const Ref<RoomVet>& room : RoomManagerVet::Instance()->hospitalRoomList)
        if (room && room->isFirstRoom) room->CleanRoom();
}

void HideOnFirstVisit(SceneObject& goal) {
    std::string key = Hospital().Key("starField").append(std::to_string(Hospital().Progress().currentLevel));
    if (Store().Has(key)) return;
    Store().SetInt(key, 1);
    goal.Hide();
    ShowMarkOf(goal, true);
}

void PopUp(SceneObject& goal) {
    goal.Show();
    if (goal.Name() == "FirstRoom") CleanFirstRoom();
    PopIn(goal, 0.3);
    ShowMarkOf(goal, false);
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

int CameraManagerVet::ShowNewGoals(const std::vector<Ref<SceneObject>>& goals, Trip::Step ExtraShowCR) {
    Tour tour = OverGoals(goals, kNone);
    tour.ExtraShowCR = std::move(ExtraShowCR);
    return ShowNewUnlocks(std::move(tour));
}

int CameraManagerVet::ShowRoomUntilUpgradeDone(RoomBase& room, Vector3 gap, Vector3 specialRotation) {
    bool isWide = static_cast<RoomVet&>(room).currentRoom.customerPoints.size() >= 2;
    return WatchRoom(room, gap, specialRotation, isWide);
}
