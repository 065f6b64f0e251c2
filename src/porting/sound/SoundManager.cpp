#include "porting/sound/SoundManager.h"

namespace Kx {

SoundManager::SoundInfo* SoundManager::Find(std::string_view path) {
    auto found = soundDict.find(path);
    return found == soundDict.end() ? nullptr : &found->second;
}

SoundManager::SoundInfo& SoundManager::getSoundInfo(std::string_view path, bool isMusic) {
    if (SoundInfo* known = Find(path)) return *known;
    SoundInfo& info = soundDict.try_emplace(std::string(path), path).first->second;
    info.source.SetVolume(isMusic ? musicVolume : soundVolume);
    return info;
}

void SoundManager::OnFrame() {
    for (auto& [path, info] : soundDict) info.source.GoOn();
}

// ---- The switches

void SoundManager::SetMusic(bool isOn) { SetVolume(true, musicVolume = isOn); }
void SoundManager::SetSound(bool isOn) { SetVolume(false, soundVolume = isOn); }

void SoundManager::SetVolume(bool ofMusic, float volume) {
    for (auto& [path, info] : soundDict)
        if (info.isMusic == ofMusic) info.source.SetVolume(volume);
}

// ---- Music

SoundManager::SoundInfo& SoundManager::Continue(std::string_view path, bool isMusic, bool loops) {
    SoundInfo& info = getSoundInfo(path, isMusic);
    info.source.loop = loops;
    info.source.Continue();
    return info;
}

void SoundManager::PlayBgm(std::string_view path) {
    if (currBgm != path) StopBgm();
    currBgm = path;
    PlayMusic(path);
}

void SoundManager::PlayMusic(std::string_view path) { Continue(path, true, true).isMusic = true; }

void SoundManager::StopMusic(std::string_view path) {
    if (SoundInfo* info = Find(path)) info->source.Stop();
}

// ---- Sounds

void SoundManager::PlaySound(std::string_view path) {
    SoundInfo& info = getSoundInfo(path, false);
    info.source.loop = false;
    info.source.Play();
}

void SoundManager::PlaySoundContinue(std::string_view path) { Continue(path, false, false); }
void SoundManager::PlaySoundLoop(std::string_view path) { Continue(path, false, true); }

void SoundManager::PlaySoundLoopStop(std::string_view path, float) {
    constexpr double kHold = 0.2;  // real seconds
    SoundInfo& info = Continue(path, false, true);
    CancelCall(info.coDelayPause);
    info.coDelayPause = CallLaterReal(kHold, [&info] {
        info.source.Stop();
        info.coDelayPause = 0;
    });
}

void SoundManager::StopSoundLoop(std::string_view path) {
    SoundInfo* info = Find(path);
    if (!info) return;
    info->source.Stop();
    CancelCall(info->coDelayPause);
}

}  // namespace Kx
