/*
 * Brings the stored switches back after the start, paints them and passes vibration and music on
 * to what plays them. A button flips its flag, stores it and then calls the same Set method that
 * the restoring uses, so both ways have the same effect. The sound switch is merely kept, painted
 * and announced here. The panel's contact line and its hidden way to the console are handled here
 * too.
 */
#include "services/GameSettings.h"

#include "engine/DeveloperMode.h"
#include "engine/Log.h"
#include "engine/Report.h"
#include "engine/Store.h"
#include "porting/MyGameTj.h"
#include "porting/Platform.h"
#include "sdk/MMVibrationManager.h"
#include "services/BetterWaitForSeconds.h"
#include "services/MervikVibration.h"
#include "services/SoundManager.h"

using Fendrel::Tremora::HapticTypes;
using Fendrel::Tremora::MMVibrationManager;

namespace {
constexpr int kTapsForConsole = 20;
constexpr float kVolumeWhenSwitchedOn = 0.4f;

// A new player finds everything on.
bool Restored(const char* key) {
    // The default is written down as well, so the key exists from the first start on. A stored
    // number other than 1 reads as off.
    if (!Store().Has(key)) Store().SetInt(key, 1);
    return Store().GetInt(key) == 1;
}
}  // namespace

void GameSettings::OnCreated() {
    BecomeInstance();
    if (SettingsPanel) SettingsPanel->SetSiblingIndex(Object().ChildCount());  // in front of its neighbours
}

Routine GameSettings::Restore() {
    // Until this is over the three flags are false, so Vibrate does nothing. What follows
    // overwrites the block that MervikVibration may have set for itself at its start.
    co_await BetterWaitForSeconds::Wait(0.5f);
    Kx::MyGameTj::HomeShow();
    vibrationStatus = Restored("vibration");
    SetVibrationStatus();
    musicStatus = Restored("music");
    SetMusicStatus();
    soundStatus = Restored("sound");
    SetSoundStatus();
    co_await BetterWaitForSeconds::Wait(1.5f);
    timePassedSinceGameStarted = true;
}

void GameSettings::Paint(Ref<Image> background, bool isOn) {
    if (background) background->paint = isOn ? onColor : offColor;
    // Runs even without an image. The Set methods paint first, so listeners see the new flag
    // before haptics or music have followed it.
    onChange();
}

void GameSettings::SetVibrationStatus() {
    Paint(vibrationBG, vibrationStatus);
    MMVibrationManager::SetHapticsActive(vibrationStatus);
    // Its timed buzzes don't pass through MMVibrationManager, so switching haptics off there
    // wouldn't stop them.
    if (MervikVibration* vibration = MervikVibration::Instance())
        vibration->vibrationBlocked = !vibrationStatus;
}

void GameSettings::SetMusicStatus() {
    Paint(musicBG, musicStatus);
    SoundManager* manager = SoundManager::Instance();
    if (!manager) return;
    // Music that is already playing is left alone, so calling this again with the switch on
    // doesn't start it anew.
    if (!musicStatus)
        manager->Ambiance->Stop();
    else if (!manager->Ambiance->IsPlaying())
        manager->Ambiance->Play();
}

void GameSettings::SetSoundStatus() { Paint(soundsBG, soundStatus); }

// ---- Buttons

void GameSettings::ChangeVibrationStatus() {
    vibrationStatus = !vibrationStatus;
    Store().SetInt("vibration", vibrationStatus);
    SetVibrationStatus();
}

void GameSettings::ChangeMusicStatus() {
    musicStatus = !musicStatus;
    Store().SetInt("music", musicStatus);
    // Enabled and given its volume before SetMusicStatus starts it. Restoring at the start doesn't
    // touch the volume.
    if (SoundManager* manager = SoundManager::Instance(); manager && musicStatus) {
        manager->Ambiance->SetEnabled(true);
        manager->Ambiance->SetVolume(kVolumeWhenSwitchedOn);
    }
    SetMusicStatus();
}

void GameSettings::ChangeSoundStatus() {
    soundStatus = !soundStatus;
    Store().SetInt("sound", soundStatus);
    SetSoundStatus();
}

void GameSettings::Vibrate() {
    if (vibrationStatus) MMVibrationManager::Haptic(HapticTypes::Selection);
}

void GameSettings::SetEmailAndGDJC() {
    if (contentUs) {
        std::string email = Qz::CoreManager::getConfigPembryValue("Email");
        // It comes from outside: shown letter by letter, never as markup.
        std::erase_if(email, [](char letter) { return letter == '<' || letter == '>'; });
        // Tested after the brackets are gone: a value made only of them counts as empty, and the
        // label is hidden instead of showing a bare prefix.
        contentUs->SetText(email.empty() ? "" : "联系方式:" + email);
        contentUs->Object().SetActive(!email.empty());
    }
    if (moreGame) moreGame->SetActive(Qz::PayManager::IsMoreGameBtn());
}

void GameSettings::OnClickYSZC() {
    Log::ErrorTrace("隐私政策");
    Kx::Platform::OpenPrivacyPolicy();
}

void GameSettings::OnClickYHXY() {
    Log::ErrorTrace("用户协议");
    Kx::Platform::OpenUserAgreementByWeb();
}

void GameSettings::MoreGame() {
    Log::ErrorTrace("更多精彩");
    Qz::PayManager::OpenMoreGame();
}

void GameSettings::OnClickedDebugButton() {
    if (!DeveloperMode::isOn) return;
    clickedCount++;
    // The twentieth tap in a row opens the console; the flag keeps further taps from opening it
    // again.
    if (clickedCount >= kTapsForConsole && !isDebugInit) {
        isDebugInit = true;
        MMVibrationManager::Haptic(HapticTypes::HeavyImpact);
        onDebugConsole();
    }
    // The panel pauses the game, but not the player's fingers.
    CancelCall(restart);
    // Each tap puts the reset off by another second. Taps 0.9 seconds apart keep adding up, while
    // a pause of more than a second starts again from zero.
    restart = CallLaterReal(1, [this] { RestartClickCount(); });
}

void GameSettings::Describe(Report& report) const {
    report("vibration", vibrationStatus)("music", musicStatus)("sound", soundStatus);
    report("ready", timePassedSinceGameStarted)("console", isDebugInit);
}
