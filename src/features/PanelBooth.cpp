#include "features/PanelBooth.h"

#include "core/FakeLoading.h"
#include "mechanics/progress/GuideSteps.h"
#include "mechanics/screen/CameraDirector.h"
#include "mechanics/screen/ScreenHold.h"

Routine PanelBooth::Introduce(float arrowHeight) {
    co_await FakeLoading::Gone();
    co_await Seconds(1);
    co_await WaitForScreen({ScreenNeed::CameraFree});
    Hospital().Camera().ShowPoint(
        {.target = triggerPoint, .duration = 1.75f, .scaleTarget = cabinObject, .Active = {triggerPoint}});
    DrawAttention();
    co_await InviteUntil(triggerPoint->Position(), arrowHeight, [this] { return WasVisited(); });
}
