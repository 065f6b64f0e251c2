#include "services/SavedCountdown.h"

#include "engine/Report.h"
#include "engine/Store.h"
#include "engine/StoredMoment.h"
#include "engine/Text.h"

void SavedCountdown::StartCooldown() {
    if (isCooldownActive) return;
    isCooldownActive = true;
    cooldownTimer = WholeSeconds();
    SaveCooldown();
    SetText();
}

void SavedCountdown::OnCreated() {
    CallEvery(1, 1, [this] { CountSecond(); });
}

void SavedCountdown::CountSecond() {
    if (isCooldownActive && !onlyStartCheck) {
        cooldownTimer--;
        if (IsOver()) CompleteCooldown();
    }
    if (!timerTexts.empty()) SetText();
}

// ---- Stored

void SavedCountdown::EnableSaving() {
    CallLater(1, [this] {
        saveIsEnable = true;
        if (isCooldownActive && !IsSaved()) SaveCooldown();
    });
}

void SavedCountdown::SaveCooldown() const {
    // With nothing left there is nothing to go on with: the next load would only end it again.
    if (!saveIsEnable || cooldownTimer <= 0) return;
    Store().SetFloat(TimeKey(), cooldownTimer);
    Store().SetInt(MomentKey(), MomentToStore());
}

bool SavedCountdown::IsSaved() const { return Store().Has(TimeKey()); }
float SavedCountdown::SavedSeconds() const { return Store().GetFloat(TimeKey()); }
int64_t SavedCountdown::SecondsSinceSave() const { return SecondsSince(Store().GetInt(MomentKey())); }

void SavedCountdown::DeleteSaved() const {
    Store().Delete(TimeKey());
    Store().Delete(MomentKey());
}

// ---- Shown

std::string SavedCountdown::TimeText(int lastMinutes) const {
    TimeParts left = CutTime(cooldownTimer);
    return left.wholeMinutes <= lastMinutes ? Format("{0:00}分 {1:00}秒", left.minutes, left.seconds)
                                            : Format("{0:00}时 {1:00}分", left.wholeHours, left.minutes);
}

void SavedCountdown::ShowOnLabels(std::string_view text) {
    for (Ref<Label>& label : timerTexts)
        if (label) label->SetText(text);
}

void SavedCountdown::Describe(Report& report) const {
    report("name", cooldownName)("active", isCooldownActive)("left", cooldownTimer);
}
