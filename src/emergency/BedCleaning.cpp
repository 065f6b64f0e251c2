#include "emergency/BedCleaning.h"

#include "emergency/DustStream.h"
#include "emergency/EmergencyArea.h"
#include "emergency/VacuumbleObject.h"
#include "engine/Parts.h"
#include "engine/Physics.h"
#include "engine/drawing/ModelView.h"
#include "features/CharacterManager.h"
#include "floor/PlayerMovement.h"
#include "services/SoundManager.h"

namespace {
void Bend(const Ref<ModelView>& view, float weight, double seconds) {
    if (!view) return;
    TweenValue(*view, view->BlendShape(0), weight, seconds, [&view = *view](float now) {
        view.SetBlendShape(0, now);
    }).With(Ease::Linear);
}
}  // namespace

// ---- Dirty, and clean again

void BedCleaning::OpenCleanUI(bool kill) {
    dirtyBed = true, patientDied = kill;
    if (!kill) SetBedBlendShape(false);
    SerumUsed();
    fillImage = kill ? fillImageFail : fillImageClean;
    if (fillImage) _taskFillPolish = fillImage->Object().GetInParents<TaskFillPolish>();
    CallForWork();
    if (playerIn) StartAsPlayer();
    if (auto* area = EmergencyArea::Instance()) area->NotifyHelper();
}

void BedCleaning::LeaveRemains(bool isDust) {
    for (auto& thing : vacuumbleObjects) {
        if (thing == (isDust ? bones : ashes)) continue;
        SceneObject& object = *thing->Object().Parent();
        object.SetLocalScale({1, 0.05f, 1});
        object.Show();
        ScaleTo(object, 1, 0.6).With(Ease::OutBack);
    }
}

void BedCleaning::Finished(Worker who) {
    bool byHelper = who == Worker::Helper;
    if (!byHelper) ShowPlayerCleaning(false);
    patientDied ? RemoveTheGhost() : SetBedBlendShape(true);
    if (!byHelper || !patientDied) SerumClean();
    StopCalling();
    dirtyBed = patientDied = playerIn = false;
    CleanBed(byHelper);
}

void BedCleaning::SetBedBlendShape(bool clean) { Bend(bedSkinRenderer, clean ? 0 : 100, 0.25); }
void BedCleaning::SerumUsed() { Bend(SerumBlendShape, 100, 1); }
void BedCleaning::SerumClean() { Bend(SerumBlendShape, 0, 1.5); }

// ---- Whoever cleans it

float BedCleaning::SecondsFor(Worker who) const {
    constexpr float kNurse = 2;
    return (who == Worker::Player ? CharacterManager::TreatmentSeconds() : kNurse) * (patientDied ? 2 : 1);
}

// Players who find the nurse here take over if she is called away.
Routine BedCleaning::WorkAsPlayer() {
    co_await CoroutineUtils::WaitUntilBool([this] { return !work.IsWorking(); });
    co_await WorkPlace::WorkAsPlayer();
}

Routine BedCleaning::HelperCleaning(Ref<SceneObject> mouth) {
    helpersPoint = mouth;
    return WorkAsHelper();
}

bool BedCleaning::InterruptHelper(bool isInterrupted) {
    if (!work.IsWorking(Worker::Helper)) return false;
    if (isInterrupted) {
        work.Pause();
        CloseVacuum();
    } else {
        work.Resume();
        StartVacuum(Worker::Helper);
    }
    return true;
}

void BedCleaning::Began(Worker who) {
    if (who == Worker::Player) ShowPlayerCleaning(true);
    StartVacuum(who);
}

void BedCleaning::Paused(Worker who) {
    if (who == Worker::Player) ShowPlayerCleaning(false);
    CloseVacuum();
}

void BedCleaning::ShowPlayerCleaning(bool cleans) const {
    auto* player = PlayerMovement::Instance();
    if (!player) return;
    patientDied ? void(player->Run(player->VacuumAnimation(cleans))) : player->cleanAnimation(cleans);
}

// A wave may end while the player stands here.
void BedCleaning::OnZoneStay(Collider& other) {
    if (HasWork() && !playerIn) OnZoneEnter(other);
}

void BedCleaning::OnZoneLeave(Collider& other) {
    WorkPlace::OnZoneLeave(other);
    auto* area = EmergencyArea::Instance();
    if (other.Layer() == Layer::Player && dirtyBed && area) area->NotifyHelper();
}

std::optional<PlayerCall> BedCleaning::CallPlayer() const {
    if (!HasWork() || work.IsWorking(Worker::Helper)) return {};
    return PlayerCall{
        .place = fillImage->Object().Position(), .urgency = Urgency::Guests, .isUnnoticed = !playerIn};
}

// ---- The vacuum cleaner

void BedCleaning::StartVacuum(Worker who) {
    if (!patientDied) return;
    bool isPlayer = who == Worker::Player, isHurried = work.progress > 0.5f;
    auto* player = PlayerMovement::Instance();
    vacuumPoint = isPlayer && player ? player->vacuumPoint : helpersPoint;
    if (dust) dust->mouth = vacuumPoint, dust->Object().Show();
    Stop(vacuuming);
    vacuuming = Run(!isPlayer   ? VacuumObjects(0.7f, 0.4f, false)
                    : isHurried ? VacuumObjects(0.4f, 0.1f, true)
                                : VacuumObjects(0.65f, 0.25f, true));
}

Routine BedCleaning::VacuumObjects(float duration, float rateDuration, bool player) {
    for (size_t i = 0; i < vacuumbleObjects.size(); i++) {
        VacuumbleObject& thing = *vacuumbleObjects[i];
        if (!thing.IsActive()) continue;
        if (player) SoundManager::Play(thing.sound);
        thing.Vacuum(vacuumPoint, duration);
        co_await Seconds(double(rateDuration));
    }
}

void BedCleaning::CloseVacuum() {
    Stop(vacuuming);
    if (dust) dust->Object().Hide();
    for (auto& thing : vacuumbleObjects) thing->StopVacuum();
}

// The bed is clean sooner than the last things have flown.
void BedCleaning::RemoveTheGhost() {
    constexpr float kAtOnce = 0.3f;
    Stop(vacuuming);
    if (dust) dust->Object().Hide();
    for (auto& thing : vacuumbleObjects)
        if (thing->IsActive()) thing->Vacuum(vacuumPoint, kAtOnce);
}
