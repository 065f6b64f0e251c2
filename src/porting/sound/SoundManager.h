// Plays clips by their names, music and sounds each with a switch of its own. Every name has one source, made
// when it is first played. The game itself uses its own sound manager.
#pragma once
#include "engine/TextMap.h"
#include "porting/SingletonComponent.h"
#include "porting/sound/LoopedSource.h"

namespace Kx {

class SoundManager final : public SingletonComponent<SoundManager> {
public:
    static constexpr const char* kName = "Kx.SoundManager";

    struct SoundInfo {
        explicit SoundInfo(std::string_view path) : source(path) {}
        bool isMusic = false;
        LoopedSource source;
        CallId coDelayPause = 0;  // stops its loop
    };

    void SetMusic(bool isOn);
    void SetSound(bool isOn);

    void PlayBgm(std::string_view path);  // in place of the last one
    void StopBgm() { StopMusic(currBgm); }
    void PlayMusic(std::string_view path);
    void StopMusic(std::string_view path);

    void PlaySound(std::string_view path);
    void PlaySoundContinue(std::string_view path);  // goes on when it plays already
    void PlaySoundLoop(std::string_view path);
    // Sounds as long as it is asked for again and again.
    void PlaySoundLoopStop(std::string_view path, float seconds);
    void StopSoundLoop(std::string_view path);

    SoundInfo& getSoundInfo(std::string_view path, bool isMusic);

    void OnFrame() override;

    float musicVolume = 1, soundVolume = 1;
    std::string currBgm;

private:
    void SetVolume(bool ofMusic, float volume);
    SoundInfo& Continue(std::string_view path, bool isMusic, bool loops);
    SoundInfo* Find(std::string_view path);

    TextMap<SoundInfo> soundDict;
};

}  // namespace Kx
