#include "core/CountDownDayTimer.h"

#include "core/SavedCountdown.h"
#include "engine/Clock.h"
#include "engine/Log.h"
#include "engine/Report.h"
#include "engine/Text.h"

void CountDownDayTimer::OnStarted() {
    CallLater(1, [this] { saveIsEnable = true; });
    LoadCooldown();
}

void CountDownDayTimer::LoadCooldown() {
    SavedCountdown saved(cooldownName);
    if (!saved.Exists() || IsResetTime()) return StartCooldown();

    cooldownTimer = saved.SecondsLeft() - float(saved.SecondsSince());
    Log::Info("{}{}", saved.SecondsLeft(), cooldownName);
    isCooldownActive = cooldownTimer > 0;
    if (!isCooldownActive) CompleteCooldown();
}

void CountDownDayTimer::StartCooldown() {
    if (isCooldownActive) return;
    isCooldownActive = true;
    cooldownTimer = TimeUntilMidnightLocal();
    SaveCooldown();
}

void CountDownDayTimer::SaveCooldown() {
    // An ended day isn't kept, so the next load starts a new one.
    if (saveIsEnable && cooldownTimer > 0) SavedCountdown(cooldownName).Write(cooldownTimer);
}

void CountDownDayTimer::OnFrame() {
    if (!isCooldownActive || onlyStartCheck) return;
    cooldownTimer -= float(Clock::Get().FrameSeconds());
    if (cooldownTimer <= 0 || IsResetTime()) CompleteCooldown();
}

void CountDownDayTimer::CompleteCooldown() {
    Log::Info("Cooldown complete!");
    isCooldownActive = false;
    cooldownTimer = 0;
    SavedCountdown(cooldownName).Delete();
    timerCompleteEvent(type);
}

float CountDownDayTimer::TimeUntilMidnightLocal() {
    Date today = WallClock::LocalNow();
    today.hour = today.minute = today.second = 0;
    // By the calendar, not by 24 hours: some days are an hour longer.
    Date tomorrow = DateOf(SecondsOf(today) + 24 * 60 * 60);
    return float(WallClock::FromLocal(tomorrow) - WallClock::UnixSeconds());
}

// Five in the morning in the world's own time: then the day's offers change for everybody.
bool CountDownDayTimer::IsResetTime() {
    Date now = DateOf(WallClock::UnixSeconds() - 5 * 60 * 60);
    return now.hour == 0 && now.minute == 0 && now.second <= 4;
}

void CountDownDayTimer::SetText() {
    if (timerTexts.empty()) return;
    TimeParts left = CutTime(cooldownTimer);
    bool isLate = left.wholeHours == 0 && left.minutes == 0;
    std::string text = isLate ? Format("{0:00}分 {1:00}秒", left.minutes, left.seconds)
                              : Format("{0:00}时 {1:00}分", left.wholeHours, left.minutes);
    for (Ref<Label>& label : timerTexts)
        if (label) label->SetText(text);
}

void CountDownDayTimer::Describe(Report& report) const {
    report("name", cooldownName)("active", isCooldownActive)("left", cooldownTimer);
}
