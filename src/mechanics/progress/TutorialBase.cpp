#include "mechanics/progress/TutorialBase.h"

#include <utility>

#include "engine/AtEnd.h"
#include "engine/Input.h"
#include "engine/Log.h"
#include "engine/Store.h"
#include "engine/Tween.h"
#include "engine/drawing/FillSprite.h"
#include "mechanics/guests/ReceptionLine.h"
#include "mechanics/guests/WalkingCustomer.h"
#include "mechanics/money/PayStation.h"
#include "mechanics/player/PlayerBase.h"
#include "mechanics/progress/GuideSteps.h"
#include "mechanics/progress/RunningHospital.h"
#include "mechanics/rooms/CabinBase.h"
#include "mechanics/rooms/RoomBase.h"
#include "mechanics/rooms/RoomObjectBase.h"
#include "mechanics/screen/ScreenHold.h"

void TutorialBase::OnStarted() {
    BecomeInstance();
    RoomBase::OnPatientTreated.Add(*this, [this] { customerOut = true; });
    spawner->OnPatientTaken.Add(*this, [this] { waitingForReception = false; });
}

// ---- Take somebody in

Routine TutorialBase::ReceptionTutorial() {
    constexpr float kBeat = 1.12f;
    waitingForReception = true;
    Tween beat;
    if (ReceptionArea)
        beat = ScaleTo(*ReceptionArea, kBeat, 0.4).With(Ease::Linear).Loops(kEndless, LoopKind::BackAndForth);
    AtEnd rest([this, &beat] {
        beat.Kill();
        if (ReceptionArea) ReceptionArea->SetLocalScale(1);  // or the next lesson would hardly beat
    });
    if (std::exchange(first, false)) Run(InfinityClose());
    co_await PointUntil(receptionArrowPoint->Position(), 0, [this] { return !waitingForReception; });
}

Routine TutorialBase::InfinityClose() {
    if (!TutorialInfinty) co_return;
    TutorialInfinty->Show();
    co_await Until([] { return Input::IsPointerDown() || Hospital().Player().isMoving; });
    TutorialInfinty->Hide();
}

void TutorialBase::FollowFirstPatient(Vector3 gap, float duration, float delay, double letGoAfter) {
    if (!firstPatient) return;
    Hospital().Camera().ShowPoint({.target = firstPatient->Object(),
                                   .gap = gap,
                                   .duration = duration,
                                   .delay = delay,
                                   .doFollow = true});
    CallLater(letGoAfter, [] { Hospital().Camera().KillFollowTween(); });
}

// ---- Clean up after them

Routine TutorialBase::RoomTutorial(Ref<RoomBase> room, std::vector<Ref<RoomObjectBase>> objects) {
    for (const auto& object : objects)
        if (object && !object->extra) Run(RoomObjectTutorial(object));
    co_await CoroutineUtils::WaitUntilBool([room] { return !room || room->available; });
    Log::Info("RoomCleanTutorialDone");
}

Routine TutorialBase::RoomObjectTutorial(Ref<RoomObjectBase> object) {
    const SceneObject& ring = object->fillImage ? object->fillImage->Object() : object->Object();
    co_await PointUntil(ring.Position(), kOverRing, [object] { return !object || object->cleaned; });
}

// ---- Buy something

// A pad that was bought has gone.
Routine TutorialBase::OwnershipTutorial(Ref<PayStation> pad) {
    if (!pad) co_return;
    co_await PointUntil(pad->Object().Position(), kOverPad, [pad] { return !pad || pad->owned; });
}

// ---- Bring supplies

bool TutorialBase::IsDry(const Ref<CabinBase>& cabin) { return cabin && cabin->batteryLife == 0; }

Routine TutorialBase::ChargeTutorial(Ref<CabinBase> cabin) {
    co_await PointUntil(cabin->takePoint->Position(), kBeforeCabin, [cabin] { return !IsDry(cabin); });
}

// ---- See what is new

Routine TutorialBase::ValletTutorial() {
    co_await Hospital().Camera().Ended(Hospital().Camera().ShowPoint({.target = firstValletTransform}));
}

Routine TutorialBase::ATMTutorial(Ref<SceneObject> atm, Ref<SceneObject> place,
                                  std::function<bool()> isUsed) {
    constexpr const char* kKnown = "ATMTutorial";
    if (!Store().Has(kKnown)) {
        co_await Seconds(1);
        co_await CoroutineUtils::WaitUntilBool([this] { return !IsFirstLesson(); });
    }
    if (!FirstTime(kKnown)) {
        atm->Show(), place->Show();
        co_return;
    }
    co_await WaitForScreen({ScreenNeed::CameraFree});
    Hospital().Camera().ShowPoint({.target = place, .scaleTargetY = atm, .Active = {place}});
    co_await PointUntil(place->Position(), kOverPad, std::move(isUsed));
}

Routine TutorialBase::SideMissionTutorial(Ref<SceneObject> currentPatient, Ref<SceneObject> currentResource,
                                          Ref<SceneObject> waitforDeactive) {
    co_await StageIsFree();
    co_await PhysicsStep();
    Tour tour;
    tour.stops = {{.unlockObject = currentPatient, .doFollow = true, .scale = true},
                  {.unlockObject = currentResource, .unlockIndex = true, .scale = true}};
    tour.gap = kCloseGap;
    tour.waitforDeactive = waitforDeactive;
    Hospital().Camera().ShowNewUnlocks(std::move(tour));
}
