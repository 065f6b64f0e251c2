#include "services/ActivationTimer.h"

#include <charconv>
#include <optional>

#include "engine/Log.h"
#include "engine/Store.h"
#include "engine/WallClock.h"
#include "engine/World.h"
#include "engine/interface/Canvas.h"

namespace {
// A stored moment: ticks in UTC with the mark of a local time, as one signed number.
constexpr uint64_t kLocalMark = uint64_t(1) << 63, kTicks = (uint64_t(1) << 62) - 1;

std::string MomentText(int64_t unixSeconds) {
    return std::to_string(int64_t(uint64_t(TicksOf(unixSeconds)) | kLocalMark));
}

std::optional<int64_t> ParseMoment(std::string_view text) {
    int64_t number = 0;
    auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
    if (error != std::errc() || end != text.data() + text.size()) return std::nullopt;
    return SecondsOfTicks(int64_t(uint64_t(number) & kTicks));
}
}  // namespace

void ActivationTimer::OnCreated() {
    // The loading scene brings another one at every visit.
    if (Instance()) return Object().Destroy();
    BecomeInstance();
    World::Get().KeepAcrossScenes(Object());
}

void ActivationTimer::OnStarted() {
    if (Instance() == this && !CheckLogin()) KeepFirstStart();
}

// False: the first start isn't known, or lies ahead since the clock was wrong then. This one takes its place,
// or the greeting would stay away for years.
bool ActivationTimer::CheckLogin() const {
    std::optional<int64_t> first = ParseMoment(Store().GetText("LastClosedTime"));
    if (!first) return false;
    int64_t since = WallClock::UnixSeconds() - *first;
    if (since < 0) Log::Info("++USER USE DATE CHEAT");
    if (since >= kDaySeconds && DailyLogin) DailyLogin->Show();
    return since >= 0;
}

void ActivationTimer::KeepFirstStart() const {
    Store().SetInt("RewardLogin", 1);
    Store().SetText("LastClosedTime", MomentText(WallClock::UnixSeconds()));
}

void ActivationTimer::SetDailyLoginCanvas() {
    constexpr int kOverHud = 30;
    if (Canvas* canvas = DailyLogin ? Canvas::Of(*DailyLogin) : nullptr) canvas->order = kOverHud;
}
