#include "mechanics/rooms/AttendedPlace.h"

#include "engine/Animator.h"
#include "engine/Parts.h"
#include "engine/Physics.h"
#include "engine/Report.h"
#include "engine/drawing/FillSprite.h"
#include "mechanics/money/MoneyNotes.h"
#include "mechanics/money/NoteFlights.h"
#include "mechanics/money/Storage.h"
#include "mechanics/player/PlayerBase.h"
#include "mechanics/progress/RunningHospital.h"
#include "mechanics/rooms/TaskFillPolish.h"
#include "services/ExtensionMethods.h"
#include "services/Reward.h"
#include "services/SoundManager.h"

void AttendedPlace::OnCreated() {
    work.changed.Add(this, [this](float progress) {
        if (fillImage) ExtensionMethods::SetFillAmount(*fillImage, progress);
    });
}

// ---- Who works here

bool AttendedPlace::HasAttendant() const { return IsShown(helperObject); }

Routine AttendedPlace::HelperCheck() {
    for (;;) {
        co_await Seconds(1);
        if (HasAttendant()) playerIn = false;
        Proceed();
    }
}

std::optional<PlayerCall> AttendedPlace::CallPlayer() const {
    if (!IsWanted() || HasAttendant()) return {};
    return PlayerCall{.place = Object().Position(), .urgency = Urgency::Guests};
}

void AttendedPlace::OnZoneEnter(Collider& other) {
    if (other.Layer() != Layer::Player || playerIn || HasAttendant()) return;
    playerIn = true;
    PlayerCame();
    Proceed();
}

void AttendedPlace::OnZoneLeave(Collider& other) {
    if (other.Layer() != Layer::Player || !playerIn) return;
    playerIn = false;
    Proceed();
}

void AttendedPlace::OnHidden() { playerIn = false; }  // a hidden zone doesn't say that somebody left

// ---- What can be seen of it

void AttendedPlace::ShowWork(bool goesOn) {
    bool byHelper = goesOn && HasAttendant(), byPlayer = goesOn && !byHelper;
    if (helperAnimator) helperAnimator->SetFlag("washing", byHelper);
    if (std::exchange(isPlayerShown, byPlayer) == byPlayer) return;
    byPlayer ? SoundManager::Play(SoundEffects::Loading) : SoundManager::Pause(SoundEffects::Loading);
    ShowPlayer(byPlayer);
}

void AttendedPlace::ShowBubble(bool isShown) {
    if (!workBubble || std::exchange(isBubbleShown, isShown) == isShown) return;
    isShown ? workBubble->TaskAppear() : workBubble->TaskComplete();
}

// ---- Money

void AttendedPlace::SpawnMoney(Vector3 position) {
    if (!HasRoom(*moneyStorage)) return;
    int fee = Reward::For(Service()).money;
    NoteFlights* flights = moneyStorage->playerIN ? Hospital().Notes() : nullptr;
    Ref<SceneObject> note = flights ? TakeNote(fee, position) : nullptr;
    if (note)
        flights->MoneyCollectAnimation(*note, Hospital().Player().Object(), fee + Bonus());
    else
        PayIntoPile(*moneyStorage, fee, position);
}

void AttendedPlace::Describe(Report& report) const {
    report("patientInLine", patientInLine)("waiting", patientList.Count());
    report("playerIn", playerIn)("progress", work.progress);
}
