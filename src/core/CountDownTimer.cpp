#include "core/CountDownTimer.h"

#include <cmath>

#include "core/BetterWaitForSeconds.h"
#include "core/SavedCountdown.h"
#include "engine/Clock.h"
#include "engine/Log.h"
#include "engine/Report.h"
#include "engine/Text.h"
#include "engine/interface/UiTweens.h"
#include "extensions/Offers/InAppPurchaseTimeControl.h"

namespace {
constexpr int64_t kDay = 24 * 60 * 60;
constexpr int64_t kLongestAbsence = kDay + 60;
constexpr float kAfterClockSetBack = 24 * 60;  // seconds
constexpr const char* kTypeNames[] = {"Day", "PopupSessionTimer", "ProductCountdown"};
}  // namespace

void CountDownTimer::OnStarted() {
    if (startLoad) Run(SetUp());
}

Routine CountDownTimer::SetUp() {
    SetCooldown();
    co_await BetterWaitForSeconds::Wait(0.5f);
    if (type != TimerType::PopupSessionTimer) LoadCooldown();
}

void CountDownTimer::SetCooldown() {
    cooldownDuration = cooldownMinute * 60;
    CallLater(1, [this] { saveIsEnable = true; });
}

void CountDownTimer::LoadCooldown() {
    SavedCountdown saved(cooldownName);
    if (!saved.Exists()) return;

    int64_t away = saved.SecondsSince();
    if (away >= kLongestAbsence) away = kDay;
    // Whoever turned the clock back neither wins time nor loses the offer.
    cooldownTimer = away <= -60 ? kAfterClockSetBack : saved.SecondsLeft() - float(away);
    isCooldownActive = cooldownTimer > 0;
    if (isCooldownActive) return;
    Log::Warning("TimerCompleted + {}TimePassed : {}", kTypeNames[int(type)], away / 60);
    CompleteCooldown();
}

void CountDownTimer::StartCooldown() {
    if (isCooldownActive) return;
    isCooldownActive = true;
    cooldownTimer = cooldownDuration;
    SaveCooldown();
}

void CountDownTimer::SaveCooldown() {
    // With nothing left there is nothing to go on with: the next load would only end it again.
    if (saveIsEnable && cooldownTimer > 0) SavedCountdown(cooldownName).Write(cooldownTimer);
}

void CountDownTimer::OnFrame() {
    if (!isCooldownActive || onlyStartCheck) return;
    cooldownTimer -= float(Clock::Get().FrameSeconds());
    if (cooldownTimer <= 0) CompleteCooldown();
}

void CountDownTimer::CompleteCooldown() {
    isCooldownActive = false;
    cooldownTimer = 0;
    SavedCountdown(cooldownName).Delete();
    if (inAppPurchaseTimeControl) inAppPurchaseTimeControl->TimerCompleted(int(type), cooldownName);

    if (dayCounter && !justIncreased) {
        CountDay();
    } else if (type == TimerType::PopupSessionTimer) {
        cooldownTimer = cooldownMinute * 60;  // runs again from the next load on
        SaveCooldown();
    } else if (type == TimerType::ProductCountdown && inAppPurchaseTimeControl) {
        inAppPurchaseTimeControl->RemoveProductTimer(*this);
    }
}

void CountDownTimer::CountDay() {
    justIncreased = true;
    CallLater(5, [this] { justIncreased = false; });
    Store().SetInt("Day", Store().GetInt("Day") + 1);
    Store().Save();
}

// ---- Its labels

void CountDownTimer::SetText() {
    TimeParts left = CutTime(cooldownTimer);
    bool isLate = left.wholeHours == 0 && left.minutes <= 2;
    if (isLate) lastMinutes = true;
    if (!timerTexts.empty()) {
        std::string text = !isCooldownActive ? "Time Is Up!"
                           : isLate          ? Format("{0:00}分 {1:00}秒", left.minutes, left.seconds)
                                             : Format("{0:00}时 {1:00}分", left.wholeHours, left.minutes);
        for (Ref<Label>& label : timerTexts)
            if (label) label->SetText(text);
    }
    if (left.seconds % 10 == 0 && lastMinutes && !punching) Punch();
}

void CountDownTimer::Punch() {
    punching = true;
    CallLater(9, [this] { punching = false; });
    for (Ref<Label>& label : timerTexts) {
        if (!label) continue;
        Color before = label->style.color;
        if (inAppPurchaseTimeControl) label->style.color = inAppPurchaseTimeControl->redColor;
        PunchScale(label->Object(), label->Object().LocalScale() * 1.05f, 0.5, 1, 0.25f)
            .With(Ease::Linear)
            .Then([label, before] {
                if (label) label->style.color = before;
            });
    }
}

void CountDownTimer::Describe(Report& report) const {
    report("name", cooldownName)("active", isCooldownActive)("left", cooldownTimer);
}
