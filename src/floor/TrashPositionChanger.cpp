#include "floor/TrashPositionChanger.h"

#include "mechanics/money/PayStation.h"
#include "mechanics/progress/RunningHospital.h"

void TrashPositionChanger::OnStarted() {
    if (Hospital().Index() == kMedicalHospital) Run(MoveWhenBought());
}

Routine TrashPositionChanger::MoveWhenBought() {
    co_await CoroutineUtils::WaitUntilBool([this] { return !controlOwnership || controlOwnership->owned; });
    Object().SetLocalPosition(targetPos);
    Object().SetLocalEuler(targetRot);
}
