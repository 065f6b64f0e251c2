#include "mechanics/TutorialBase.h"

#include <utility>

#include "engine/AtEnd.h"
#include "engine/Input.h"
#include "engine/Log.h"
#include "engine/Tween.h"
#include "engine/drawing/FillSprite.h"
#include "mechanics/GuideSteps.h"
#include "mechanics/PayStation.h"
#include "mechanics/PlayerBase.h"
#include "mechanics/ReceptionLine.h"
#include "mechanics/RoomBase.h"
#include "mechanics/RoomObjectBase.h"
#include "mechanics/RunningHospital.h"

void TutorialBase::OnStarted() {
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
    AtEnd rest([&beat] { beat.Kill(); });
    if (std::exchange(first, false)) Run(InfinityClose());
    co_await PointUntil(receptionArrowPoint->Position(), 0, [this] { return !waitingForReception; });
}

Routine TutorialBase::InfinityClose() {
    if (!TutorialInfinty) co_return;
    TutorialInfinty->Show();
    co_await Until([] { return Input::IsPointerDown() || Hospital().Player().isMoving; });
    TutorialInfinty->Hide();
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
