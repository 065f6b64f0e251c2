// Every sound of a hospital: one source for each effect, and the music that goes with what happens.
//
// An effect never sounds over itself, so a hundred coins make one ring. The player's switches for sound and
// music decide what is heard. Callers needn't care whether there is a manager: `SoundManager::Play(...)` is
// silent without one.
#pragma once
#include <deque>
#include <string_view>

#include "engine/SceneObject.h"
#include "engine/Tween.h"
#include "engine/sound/SoundMixer.h"
#include "services/SoundEffects.h"

class GameSettings;

class SoundManager final : public Component, public Single<SoundManager> {
public:
    using SoundEffects = ::SoundEffects;

    explicit SoundManager(std::string_view music = "HospitalMusic");

    static void Play(SoundEffects soundEffect, float pitch = 1);
    // Lottery clicks and rewards, which may sound many at a time.
    static void PlayLine(SoundEffects soundEffect, float pitch = 1);
    static void Pause(SoundEffects soundEffect);  // also while sounds are off

    void ChangeBackgroundMusic(bool emergency);  // the old music fades out, or the new one in
    void PlayAmbianceAfterTime();

    std::deque<SoundSource> SoundList;  // by the effect's number
    std::deque<SoundSource> LotteryList, RewardList;
    SoundSource defaultBG, emergencyBG;
    SoundSource* Ambiance = &defaultBG;  // the music that is current

    void OnCreated() override;
    void OnStarted() override;
    void OnDestroyed() override;
    void Describe(Report& report) const override;

private:
    static GameSettings* Settings();
    static bool IsSoundOn();
    static bool IsMusicOn();
    Routine Sound(SoundSource& source, float pitch);
    Routine OpenEars();
    void FadeIntoEmergency();
    void StartEmergencyMusic();
    void ReturnToUsualMusic();

    Tween fade;
};
