// The player's choices about the game itself: vibration, music, sounds. All three are on until somebody
// switches them off, and stay as they were when the game is opened again.
#pragma once
#include "engine/Event.h"
#include "engine/SceneObject.h"
#include "engine/interface/Image.h"
#include "engine/interface/Label.h"

class GameSettings final : public Component, public Single<GameSettings> {
public:
    // ---- The switches. They take effect half a second after the scene has started.
    bool vibrationStatus = false, musicStatus = false, soundStatus = false;
    // Two seconds in: what opens now is news, not a profile that is being restored.
    bool timePassedSinceGameStarted = false;

    // ---- The panel's parts
    Ref<Image> vibrationBG, musicBG, soundsBG;
    Color onColor = Color::Hex(0x39C07A), offColor = Color::Hex(0xB6C3DB);
    Ref<SceneObject> SettingsPanel;
    Ref<Label> contentUs;  // how to reach us
    Ref<SceneObject> moreGame;

    // ---- Its buttons
    void ChangeVibrationStatus();
    void ChangeMusicStatus();
    void ChangeSoundStatus();
    void OnClickYSZC();  // privacy
    void OnClickYHXY();  // user agreement
    void MoreGame();
    void OnClickedDebugButton();  // twenty quick taps open the console, for developers
    void Vibrate();

    void SetVibrationStatus();
    void SetMusicStatus();
    void SetSoundStatus();
    void SetEmailAndGDJC();

    Event<> onChange;                      // a switch shows something new
    static inline Event<> onDebugConsole;  // a developer asked for it

    void OnCreated() override;
    void OnShown() override { SetEmailAndGDJC(); }
    void OnStarted() override { Run(Restore()); }
    void Describe(Report& report) const override;

private:
    Routine Restore();
    void RestartClickCount() { clickedCount = 0; }
    void Paint(Ref<Image> background, bool isOn);

    int clickedCount = 0;
    bool isDebugInit = false;
    CallId restart = 0;
};
