#include "vet/floor/rooms/XRayTable.h"

#include "engine/Tween.h"

Routine XRayTable::Examine(Ref<PatientBase>) {
    constexpr double kScan = 0.9;  // seconds, from one end to the other
    bar->Show();
    Sequence(*bar)
        .Append(LocalMoveTo(*bar, Axis::X, way, kScan / 2).With(Ease::OutSine))
        .Append(LocalMoveTo(*bar, Axis::X, -way, kScan).With(Ease::InOutSine))
        .Append(LocalMoveTo(*bar, Axis::X, way, kScan).With(Ease::InOutSine))
        .Append(LocalMoveTo(*bar, Axis::X, 0, kScan / 2).With(Ease::InSine));
    co_await Seconds(3);
    bar->Hide();
}
