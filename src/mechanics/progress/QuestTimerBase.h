// Counts down to the next day's quests. It goes on while the game is closed.
#pragma once
#include "engine/SceneObject.h"

class Label;
class QuestsBase;

class QuestTimerBase : public Component {
public:
    Ref<QuestsBase> dailyQuests;
    Ref<Label> timerText;
    int stageID = 0;  // of the hospital; it names the file
    float questResetTimeInHours = 24;
    double timeRemaining = 0;  // seconds

    // A clock that was set back neither gives nor takes time. A file that can't be read ends the day.
    void LoadTimerData();
    void SaveTimerData() const;
    void UpdateTimerDisplay();
    void ResetTimer();  // new quests and a whole day for them

    void OnStarted() override { LoadTimerData(); }
    void OnFrame() override;
    void OnPaused() override { SaveTimerData(); }
    void OnResumed() override { LoadTimerData(); }
    void OnQuitting() override { SaveTimerData(); }
    void OnDestroyed() override { SaveTimerData(); }
    void Describe(Report& report) const override;

protected:
    struct Form {
        const char* file;       // a number in it stands for the hospital
        const char* className;  // of the record
        const char* text;
    };
    virtual const Form& Texts() const = 0;

private:
    std::string FileName() const;
    double WholeDay() const { return double(questResetTimeInHours) * 3600; }

    bool isLoaded = false;
    int shownSecond = -1;
};
