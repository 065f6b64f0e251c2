#include "floor/TrashPositionChanger.h"

#include "mechanics/RunningHospital.h"

void TrashPositionChanger::OnStarted() {
    if (Hospital().Index() == 0) Run(MoveWhenBought());
}

Routine TrashPositionChanger::MoveWhenBought() {
    co_await CoroutineUtils::WaitUntilBool([this] { return !controlOwnership; });
    Object().SetLocalPosition(targetPos);
    Object().SetLocalEuler(targetRot);
}
