#include "core/CountDownDayTimer.h"

#include <algorithm>

#include "engine/Log.h"
#include "engine/WallClock.h"

void CountDownDayTimer::OnStarted() {
    EnableSaving();
    LoadCooldown();
}

void CountDownDayTimer::LoadCooldown() {
    if (!IsSaved() || IsResetTime()) return StartCooldown();

    // A clock that was set back makes no day longer.
    cooldownTimer = std::min(SavedSeconds() - float(SecondsSinceSave()), TimeUntilMidnightLocal());
    Log::Info("{}{}", SavedSeconds(), cooldownName);
    isCooldownActive = cooldownTimer > 0;
    if (!isCooldownActive) CompleteCooldown();
}

void CountDownDayTimer::CompleteCooldown() {
    Log::Info("Cooldown complete!");
    isCooldownActive = false;
    cooldownTimer = 0;
    DeleteSaved();
    timerCompleteEvent(type);
}

float CountDownDayTimer::TimeUntilMidnightLocal() {
    int64_t midnight = WallClock::FromLocal(NextMidnight(WallClock::LocalNow()));
    return float(midnight - WallClock::UnixSeconds());
}

// Five in the morning in the world's own time: then the day's offers change for everybody.
bool CountDownDayTimer::IsResetTime() {
    Date now = DateOf(WallClock::UnixSeconds() - 5 * 60 * 60);
    return now.hour == 0 && now.minute == 0 && now.second <= 4;
}
