#include "floor/NoBedSign.h"

#include "engine/Report.h"
#include "engine/drawing/FillSprite.h"
#include "mechanics/guests/DeskBase.h"

namespace {
constexpr float kEvery = 0.5f, kPatience = 1.5f;  // seconds
constexpr Color kFree = Color::Hex(0x86AEF2), kFull = Color::Hex(0xFFC46B);
}  // namespace

void NoBedSign::OnStarted() {
    reason->Hide();
    CallEvery(kEvery, kEvery, [this] { Look(); });
}

void NoBedSign::Look() {
    auto* desk = Object().Get<DeskBase>();
    heldUp = desk && desk->IsHeldUp() ? heldUp + kEvery : 0;
    if (isShown != (heldUp >= kPatience)) SetShown(!isShown);
}

void NoBedSign::SetShown(bool shown) {
    constexpr double kTurn = 0.3;
    isShown = shown;
    TweenField(*this, track->OwnMaterial().color, shown ? kFull : kFree, kTurn);
    if (shown)
        PopIn(*reason, kTurn);
    else
        PopOut(*reason, kTurn);
}

void NoBedSign::Describe(Report& report) const { report("noBed", isShown); }
