#include "mechanics/progress/GuideSteps.h"

#include <algorithm>
#include <cmath>
#include <utility>

#include "engine/KeyText.h"
#include "engine/Store.h"
#include "mechanics/money/PayStation.h"
#include "mechanics/player/CallsPlayer.h"
#include "mechanics/player/PlayerBase.h"
#include "mechanics/progress/RunningHospital.h"
#include "mechanics/screen/ScreenHold.h"
#include "services/Pool.h"

namespace {
// Seen from above, an arrow covers what lies behind its place. If that is a pad, it would seem to point
// there.
bool IsPadBehind(Vector3 place) {
    return std::ranges::any_of(CallsPlayer::All(), [place](const CallsPlayer* one) {
        auto* pad = dynamic_cast<const PayStation*>(one);
        if (!pad || !pad->IsThere()) return false;
        Vector3 way = pad->Object().Position() - place;
        return std::abs(way.x) < 1.2f && way.z > 1 && way.z < 3.2f;
    });
}
}  // namespace

GuideArrow::GuideArrow(Vector3 place, float lift) : arrow(Pool::Borrow("Arrow")) {
    constexpr float kOverPicture = 1.2f;  // of what a pad sells
    lessons++;
    if (arrow) arrow->SetPosition(place + kUp * (IsPadBehind(place) ? std::min(lift, kOverPicture) : lift));
}
GuideArrow::~GuideArrow() {
    lessons -= isLesson;
    Pool::GiveBack(arrow.Get());
}

void GuideArrow::Invite() { lessons -= std::exchange(isLesson, false); }

Routine PointUntil(Vector3 place, float lift, std::function<bool()> isDone) {
    GuideArrow arrow(place, lift);
    co_await CoroutineUtils::WaitUntilBool([&isDone] { return isDone(); });
}

Routine InviteUntil(Vector3 place, float lift, std::function<bool()> isDone) {
    GuideArrow arrow(place, lift);
    arrow.Invite();
    co_await Until([&isDone] { return isDone(); });
}

bool FirstTime(std::string_view key) {
    if (Store().Has(key)) return false;
    Store().SetInt(key, 1);
    return true;
}

bool FirstTimeHere(std::string_view name) { return FirstTime(KeyText("{}{}", Hospital().Index(), name)); }

StandStill::StandStill() { Hospital().Player().moveBlocked = true; }
StandStill::~StandStill() {
    if (Hospital().IsOpen()) Hospital().Player().moveBlocked = false;
}

Routine StageIsFree() {
    co_await CoroutineUtils::WaitUntilBool([] {
        return IsMet(ScreenNeed::LevelUpDone) && !Hospital().Player().playerBusy &&
               IsMet(ScreenNeed::NoTrips);
    });
}

Routine PlayerIsFree(double secondsAfterWork) {
    if (!Hospital().Player().playerBusy) co_return;
    co_await CoroutineUtils::WaitUntilBool([] { return !Hospital().Player().playerBusy; });
    co_await Seconds(secondsAfterWork);
}
