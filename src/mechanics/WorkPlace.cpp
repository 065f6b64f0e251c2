#include "mechanics/WorkPlace.h"

#include "engine/Physics.h"
#include "engine/Report.h"
#include "mechanics/TaskFillPolish.h"
#include "services/ExtensionMethods.h"
#include "services/MervikVibration.h"
#include "services/SoundManager.h"

void WorkPlace::OnCreated() {
    if (fillImage) bubble = fillImage->Object().GetInParents<TaskFillPolish>();
    work.changed.Add(this, [this](float progress) {
        if (fillImage) ExtensionMethods::SetFillAmount(*fillImage, progress);
    });
    work.finished.Add(this, [this](Worker who) { Complete(who); });
}

void WorkPlace::OnHidden() {
    if (playerIn) PlayerLeft();
    HelperLeft();
}

void WorkPlace::CallForWork() {
    work.Clear();
    if (bubble) bubble->TaskAppear();
}

void WorkPlace::Complete(Worker who) {
    if (who == Worker::Player) {
        SoundManager::Pause(SoundEffects::Loading);
        SoundManager::Play(SoundEffects::RecepsionistPopup);
    }
    if (bubble) bubble->TaskComplete();
    work.Clear();
    Finished(who);
}

// ---- The player

void WorkPlace::OnZoneEnter(Collider& other) {
    if (other.Layer() != Layer::Player || playerIn || !HasWork()) return;
    playerIn = true;
    playersWork = Run(WorkAsPlayer());
}

void WorkPlace::OnZoneLeave(Collider& other) {
    if (other.Layer() == Layer::Player && playerIn) PlayerLeft();
}

Routine WorkPlace::WorkAsPlayer() {
    constexpr double kSettle = 0.01, kTremble = 0.07;
    co_await Seconds(kSettle);
    if (!HasWork() || !work.Begin(Worker::Player, SecondsFor(Worker::Player))) co_return;
    SoundManager::Play(SoundEffects::Loading);
    Began(Worker::Player);
    while (work.IsWorking(Worker::Player)) {
        MervikVibration::VibrateLight();
        co_await Seconds(kTremble);
    }
}

void WorkPlace::PlayerLeft() {
    playerIn = false;
    Stop(playersWork);
    if (!work.IsWorking(Worker::Player)) return;
    work.Break();
    SoundManager::Pause(SoundEffects::Loading);
    Paused(Worker::Player);
}

// ---- Staff

Routine WorkPlace::WorkAsHelper() {
    if (!HasWork() || !work.Begin(Worker::Helper, SecondsFor(Worker::Helper))) co_return;
    Began(Worker::Helper);
    co_await Until([this] { return !work.IsWorking(Worker::Helper); });
}

void WorkPlace::HelperLeft() {
    if (!work.IsWorking(Worker::Helper)) return;
    work.Break();
    Paused(Worker::Helper);
}

void WorkPlace::Describe(Report& report) const {
    report("playerIn", playerIn)("progress", work.progress)("helperWorks", work.IsWorking(Worker::Helper));
}
