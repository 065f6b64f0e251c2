#include "mechanics/guests/SideMissionBase.h"

#include <algorithm>
#include <utility>

#include "engine/Parts.h"
#include "engine/Report.h"
#include "engine/Store.h"
#include "engine/Tween.h"
#include "engine/World.h"
#include "engine/interface/Image.h"
#include "mechanics/guests/PatientBase.h"
#include "mechanics/guests/SideMissionDropPointBase.h"
#include "mechanics/money/OwedMoney.h"
#include "mechanics/money/Storage.h"
#include "mechanics/player/HandStackBase.h"
#include "mechanics/player/PlayerBase.h"
#include "mechanics/progress/QuestsBase.h"
#include "mechanics/progress/TutorialBase.h"
#include "mechanics/rooms/ItemStationBase.h"
#include "mechanics/rooms/RoomBase.h"
#include "mechanics/screen/CameraDirector.h"
#include "mechanics/screen/HudBase.h"
#include "services/Reward.h"
#include "services/database/DatabaseController.h"

using Quillon::Extensions::Database::DatabaseController;

// ---- The next one

void SideMissionBase::Unlock() {
    firstMission = true;
    Store().SetInt(Settings().firstTimeKey, 1);
}

void SideMissionBase::GiveWish(PatientBase& patient, int roomsForVips) {
    SideMissionBase* wishes = Instance();
    if (!wishes || !wishes->sideMissionReady || roomsForVips < 2) return;
    wishes->sideMissionReady = false;
    patient.sideMission = true;
}

void SideMissionBase::AwaitNext() {
    if (HasMissions() && !sideMissionReady && !countDown.IsRunning()) countDown = Run(MissionCountDown());
}

Routine SideMissionBase::MissionCountDown() {
    if (Store().Has(Settings().firstTimeKey)) {
        co_await Seconds(waitTime);
    } else {
        co_await Until([this] { return firstMission; });
        co_await Seconds(DatabaseController::CooldownOf("first_side_mission"));
    }
    sideMissionReady = true;
}

SceneObject* SideMissionBase::FindSource(int mission) const {
    SceneObject* source = nullptr;
    for (auto* station : World::Get().FindAll<ItemStationBase>())
        if (station->itemName == Wish(mission).item) source = &station->Object();
    return source;
}

std::optional<PlayerCall> SideMissionBase::CallPlayer() const {
    if (!currentMissionTransform || !IsShown(missionPanel)) return {};  // nobody has heard of it yet
    std::string_view item = Wish(currentMission).item;
    bool isCarried = Hospital().Hand().FindCarried(item);
    return PlayerCall{.place = currentMissionTransform->Position(),
                      .urgency = Urgency::Wish,
                      .lacks = isCarried ? std::string_view() : item};
}

// ---- A mission

Routine SideMissionBase::SideMission(Ref<RoomBase> targetRoom, Ref<PatientBase> patient) {
    if (!HasMissions() || !targetRoom || !patient) co_return;
    currentRoom = targetRoom;
    patient->Object().SetParent(&targetRoom->Object());
    currentMission = NextMission();
    WelcomePatient(*targetRoom, *patient);
    co_await StartBringItemMission(targetRoom);
}

Routine SideMissionBase::StartBringItemMission(Ref<RoomBase> targetRoom) {
    constexpr double kUntilNavigator = 4.1;
    int mission = finished;
    auto isOver = [this, mission, targetRoom] { return mission != finished || !targetRoom; };
    sideMissionStarted = true;
    AddDropPoint(*targetRoom);
    co_await Seconds(Settings().secondsToBubble);
    if (isOver()) co_return;
    ShowWish();
    co_await Seconds(kUntilNavigator);
    if (isOver()) co_return;
    ShowNavigator(true);
    OnSideMissionAssigned(currentMission);
    co_await Until([this, isOver] { return missionSuccess || isOver(); });
    if (!isOver()) afterSuccess(*targetRoom);
}

void SideMissionBase::AddDropPoint(RoomBase& room) {
    SceneObject& dropPoint = dropPointTemplate->Clone(&room.Object());
    dropPoint.SetPosition(DropPlace(room));
    dropPoint.Need<SideMissionDropPointBase>().type = currentMission;
    dropPoint.Show();
    currentMissionTransform = dropPoint;
}

Vector3 SideMissionBase::DropPlace(const RoomBase& room) const {
    return (room.sideMissionItemTransform ? *room.sideMissionItemTransform : room.Object()).Position();
}

void SideMissionBase::ShowWish() {
    currentSprite = missionSprites[size_t(currentMission)];
    for (const auto& icon : {missionNavigatorImage, missionImage})
        if (icon) icon->icon = currentSprite;
    currentMissionSourceTransform = FindSource(currentMission);
    Ref<SceneObject> wisher = Wisher();
    if (!wisher) return;
    if (missionPanel) {
        missionPanel->SetPosition(wisher->Position() + kUp * Settings().bubbleHeight);
        missionPanel->Show();
    }
    StartTour(wisher);
}

bool SideMissionBase::StartTour(Ref<SceneObject> wish) const {
    TutorialBase* tutorials = TutorialBase::Instance();
    if (tutorials) tutorials->Run(tutorials->SideMissionTutorial(wish, currentMissionSourceTransform));
    return tutorials;
}

void SideMissionBase::ShowNavigator(bool isShown) {
    if (!missionNavigatorParent) return;
    if (isShown) missionNavigatorParent->Show();
    ScaleTo(*missionNavigatorParent, isShown ? 1 : 0, 0.5).With(Ease::InOutBack).Then([this, isShown] {
        if (!isShown) missionNavigatorParent->Hide();
    });
}

void SideMissionBase::afterSuccess(const RoomBase& targetRoom) {
    constexpr float kIcons = 4;
    finished++;
    ShowNavigator(false);
    firstEntered = true;
    OnSideMissionCompleted(currentMission);
    missionSuccess = sideMissionStarted = false;
    if (QuestsBase* quests = QuestsBase::Instance(); quests && quests->isDailyActive) {
        QuestsBase::AddProgressToDailyQuest(QuestsBase::QuestType::SideMission, 1);
        SideMissionCount++;
    }
    AwaitNext();
    Hospital().Hud().MoneyCollectUIEffect(kIcons);
    PayReward(targetRoom.Object());
    if (missionPanel) missionPanel->Hide();
}

void SideMissionBase::PayReward(SceneObject& room) {
    constexpr int kNotes = 2;
    int worth = Reward::For("side_mission").money / kNotes;
    for (int i = 0; i < kNotes; i++)
        if (Ref<SceneObject> note = room.Need<OwedMoney>().PutOut(worth, room.Position()))
            JumpTo(*note, Hospital().Player().Object().Position(), 0.5f, 1, 0.25);
}

void SideMissionBase::hardExit(const RoomBase& targetRoom, bool isUpgraded) {
    // Nobody can help who hasn't said yet what they wish for: the next patient may have a wish.
    if (!sideMissionStarted && !(isUpgraded && Settings().paysBuilders)) return AwaitNext();
    if (currentMissionTransform) currentMissionTransform->Destroy();
    Hospital().Hand().handStorage->carrysMissionItem = false;  // nobody waits for it any more
    afterSuccess(targetRoom);
}

void SideMissionBase::ShowNavigatorCurrentMission() {
    CameraDirector& camera = Hospital().Camera();
    if (!sideMissionStarted || !camera.IsFree()) return;
    currentMissionSourceTransform = FindSource(currentMission);
    if (std::exchange(firstEntered, false) && StartTour(currentMissionTransform)) return;
    const WishKind& wish = Wish(currentMission);
    if (wish.lookSeconds == 0) return;
    Trip trip;
    trip.target =
        Hospital().Hand().FindCarried(wish.item) ? currentMissionTransform : currentMissionSourceTransform;
    trip.duration = wish.lookSeconds;
    camera.ShowPoint(trip);
}

void SideMissionBase::Describe(Report& report) const {
    report("ready", sideMissionReady)("started", sideMissionStarted)("mission", currentMission);
}
