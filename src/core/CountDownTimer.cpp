#include "core/CountDownTimer.h"

#include "engine/Date.h"
#include "engine/Log.h"
#include "engine/Store.h"
#include "engine/Text.h"
#include "engine/Tween.h"
#include "extensions/Offers/InAppPurchaseTimeControl.h"
#include "services/BetterWaitForSeconds.h"

namespace {
constexpr int64_t kLongestAbsence = kDaySeconds + 60;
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
    EnableSaving();
}

void CountDownTimer::LoadCooldown() {
    if (!IsSaved()) return;

    int64_t away = SecondsSinceSave();
    if (away >= kLongestAbsence) away = kDaySeconds;
    // A clock that was turned back neither wins time nor loses the offer.
    cooldownTimer = away <= -60 ? kAfterClockSetBack : SavedSeconds() - float(away);
    isCooldownActive = cooldownTimer > 0;
    if (isCooldownActive) return;
    Log::WarningTrace("TimerCompleted + {}TimePassed : {}", kTypeNames[int(type)], away / 60);
    CompleteCooldown();
}

void CountDownTimer::CompleteCooldown() {
    isCooldownActive = false;
    cooldownTimer = 0;
    DeleteSaved();
    if (inAppPurchaseTimeControl) inAppPurchaseTimeControl->TimerCompleted(type, cooldownName);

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
    Store().SetInt("Day", Store().GetCount("Day") + 1);
}

// ---- Its labels

void CountDownTimer::SetText() {
    constexpr int kLastMinutes = 2;
    ShowOnLabels(isCooldownActive ? TimeText(kLastMinutes) : "Time Is Up!");
    TimeParts left = CutTime(cooldownTimer);
    if (left.wholeMinutes <= kLastMinutes) lastMinutes = true;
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
