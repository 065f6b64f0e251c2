#include "extensions/DebugTools/DeveloperCheats.h"

#include "engine/WallClock.h"
#include "engine/World.h"
#include "mechanics/ProgressBase.h"
#include "mechanics/RunningHospital.h"
#include "mechanics/WalletBase.h"

namespace Quillon::Extensions::DebugTools {

namespace {
void LevelUp() {
    if (!Hospital().IsOpen()) return;
    ProgressBase& progress = Hospital().Progress();
    progress.AddStar(progress.targetStar - progress.currentStar);
}

constexpr double kDay = 24;  // hours
}  // namespace

void Give(Currency currency, int amount) {
    if (Hospital().IsOpen()) Hospital().Wallet().Change(currency, amount);
}

void SkipTime(double hours) {
    World::Get().Pause(true);
    WallClock::Set(WallClock::UnixSeconds() + int64_t(hours * 60 * 60));
    World::Get().Pause(false);
}

std::span<const DeveloperCheat> DeveloperCheats() {
    static constexpr DeveloperCheat cheats[] = {
        {"+10000", "coin", [] { Give(Currency::Money, 10000); }},
        {"+100", "gem", [] { Give(Currency::Gems, 100); }},
        {"+100", "token", [] { Give(Currency::Tokens, 100); }},
        {"+100", "heart", [] { Give(Currency::Hearts, 100); }},
        {"+10", "ticket", [] { Give(Currency::Tickets, 10); }},
        {"+10", "battery", [] { Give(Currency::Ammunition, 10); }},
        {"Level", "star", LevelUp, true},
        {"+1 hour", "clock", [] { SkipTime(1); }, true},
        {"+1 day", "sun", [] { SkipTime(kDay); }, true},
    };
    return cheats;
}

}  // namespace Quillon::Extensions::DebugTools
