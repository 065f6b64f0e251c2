// A countdown that goes on while the game is closed. What is left, and the moment of saving, are stored under
// its name.
#pragma once
#include <string>
#include <vector>

#include "engine/SceneObject.h"
#include "engine/interface/Label.h"

class SavedCountdown : public Component {
public:
    std::string cooldownName;
    bool onlyStartCheck = false;  // doesn't count by itself
    std::vector<Ref<Label>> timerTexts;

    float cooldownTimer = 0;  // seconds left
    bool isCooldownActive = false;

    void StartCooldown();
    virtual void LoadCooldown() = 0;
    virtual void CompleteCooldown() = 0;

    void OnCreated() override;
    void OnPaused() override { SaveCooldown(); }
    void OnResumed() override { Reload(); }
    void OnFocusLost() override { SaveCooldown(); }
    void OnFocusGained() override { Reload(); }
    void OnQuitting() override { SaveCooldown(); }
    void Describe(Report& report) const override;

protected:
    virtual float WholeSeconds() const = 0;
    virtual bool IsOver() const { return cooldownTimer <= 0; }
    virtual void Reload() { LoadCooldown(); }
    virtual void SetText() = 0;

    void EnableSaving();  // a second from now; then a killed game goes on with it too
    void SaveCooldown() const;
    bool IsSaved() const;
    float SavedSeconds() const;
    int64_t SecondsSinceSave() const;
    void DeleteSaved() const;
    // Hours and minutes, from `lastMinutes` on minutes and seconds.
    std::string TimeText(int lastMinutes) const;
    void ShowOnLabels(std::string_view text);

private:
    static constexpr const char* CooldownSaveKey = "CooldownTime";
    static constexpr const char* CooldownTimestampKey = "CooldownTimestamp";

    void CountSecond();
    std::string TimeKey() const { return CooldownSaveKey + cooldownName; }
    std::string MomentKey() const { return CooldownTimestampKey + cooldownName; }

    bool saveIsEnable = false;
};
