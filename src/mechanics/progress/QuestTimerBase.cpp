/*
 * Keeps the time left of the quest day and deals new quests when it runs out. Frames count it down
 * while the game runs; pausing, quitting and leaving the scene write it to a file together with
 * the wall clock, and loading takes off the time that has passed since. Both ways end in
 * ResetTimer, the second through the next counted frame.
 */
#include "mechanics/progress/QuestTimerBase.h"

#include <algorithm>

#include "engine/Clock.h"
#include "engine/Date.h"
#include "engine/Log.h"
#include "engine/ProfileFolder.h"
#include "engine/Report.h"
#include "engine/Store.h"
#include "engine/Text.h"
#include "engine/WallClock.h"
#include "engine/interface/Label.h"
#include "mechanics/progress/QuestTimerData.h"
#include "mechanics/progress/QuestsBase.h"

static int64_t LocalTicks() { return TicksOf(SecondsOf(WallClock::LocalNow())); }

std::string QuestTimerBase::FileName() const { return Format(Texts().file, stageID); }

void QuestTimerBase::LoadTimerData() {
    // Set before the file is read, since ResetTimer saves at once and SaveTimerData refuses until
    // this is true.
    isLoaded = true;
    std::optional<std::string> file = ProfileFiles::Read(FileName());
    if (!file) return ResetTimer();
    std::optional<QuestTimerData> data = QuestTimerData::Read(*file, Texts().className);
    // `timeRemaining` stays as it is. At the first load that is 0, so the next counted frame
    // starts the new day.
    if (!data) {
        Log::Warning("The file {} is damaged: new quests are dealt", FileName());
        return;
    }
    // With 5000 seconds left and 2000 away, 3000 remain; after 6000 away it is 0. A clock set back
    // gives a negative difference, which counts as 0.
    int64_t elapsed = std::max<int64_t>(LocalTicks() - data->lastLogoutTime, 0);
    timeRemaining =
        std::clamp(double(data->timeRemaining) - double(elapsed) / double(kTicksPerSecond), 0.0, WholeDay());
    UpdateTimerDisplay();
}

void QuestTimerBase::SaveTimerData() const {
    if (!isLoaded) return;  // the scene was left before its first frame
    ProfileFiles::Write(FileName(),
                        QuestTimerData{float(timeRemaining), LocalTicks()}.Write(Texts().className));
}

// Should the phone end the game in between, the same day begins once more.
void QuestTimerBase::ResetTimer() {
    dailyQuests->NewQuests();
    timeRemaining = WholeDay();
    Store().ForceToDisk();
    SaveTimerData();
    UpdateTimerDisplay();
}

void QuestTimerBase::OnFrame() {
    // The frames take nothing off while the quests don't count, though time away is still taken
    // off on loading.
    if (!dailyQuests->IsCounting()) return;
    timeRemaining -= Clock::Get().FrameSeconds();
    if (timeRemaining <= 0) ResetTimer();
    UpdateTimerDisplay();
}

void QuestTimerBase::UpdateTimerDisplay() {
    // The text is built only when the whole second changes. A hidden label leaves `shownSecond`
    // alone, so it is brought up to date once it shows.
    if (!timerText || !timerText->Object().IsShown() || shownSecond == int(timeRemaining)) return;
    shownSecond = int(timeRemaining);
    TimeParts left = CutTime(timeRemaining);
    timerText->SetText(Format(Texts().text, left.wholeHours, left.minutes, left.seconds));
}

void QuestTimerBase::Describe(Report& report) const { report("left", float(timeRemaining)); }
