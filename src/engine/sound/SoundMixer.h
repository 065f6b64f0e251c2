// Plays the game's sounds. Which source is playing, and since when, is a matter of the game's clock alone, so
// it is the same with and without a device; a device hears the result through Mix.
#pragma once
#include <array>
#include <atomic>
#include <cstdint>
#include <functional>
#include <string_view>
#include <vector>

#include "engine/sound/SoundBank.h"

class SoundMixer;

// Plays one clip, and never over itself: sounds that may overlap take several sources.
class SoundSource {
public:
    SoundSource(SoundMixer& mixer, std::string_view clip);
    ~SoundSource();
    SoundSource(const SoundSource&) = delete;
    SoundSource& operator=(const SoundSource&) = delete;

    std::string_view Clip() const { return clip ? clip->name : std::string_view(); }
    double ClipSeconds() const { return clip ? clip->seconds : 0; }
    bool IsPlaying() const { return playing; }
    double Position() const { return position; }  // seconds into the clip
    float Volume() const { return volume; }
    bool Loops() const { return loops; }

    // From the beginning, or from where it was paused.
    void Play();
    void Pause();
    void Stop();
    // A source that is switched off stops, and won't play until it is on again.
    void SetEnabled(bool on);
    void SetVolume(float value);
    void SetPitch(float value);

private:
    friend SoundMixer;

    SoundMixer& mixer;
    const SoundClip* clip;
    double position = 0;
    float volume = 1, pitch = 1;
    bool loops = false, enabled = true, playing = false;
    int channel = -1;  // none while it is silent, or when too many play
};

class SoundMixer {
public:
    static SoundMixer& Get();

    explicit SoundMixer(const SoundBank* bank = nullptr);  // none: the game's own sounds

    bool IsPaused() const { return paused; }
    float ListenerVolume() const { return listenerVolume; }

    // Real seconds, once a frame: a sound isn't slowed down with the game.
    void Advance(double seconds);
    // Holds every sound where it is.
    void SetPaused(bool on) { paused = on; }
    void SetListenerVolume(float volume) { listenerVolume = volume; }
    // Nothing is heard without a listener, but everything goes on.
    void SetListenerEnabled(bool on) { listenerEnabled = on; }

    // Called by the device's thread: fills `frames` pairs of samples.
    void Mix(float* out, int frames);

    std::function<void(const SoundSource&)> onPlay;  // for tests and for the console

private:
    friend SoundSource;

    // The sounds that the device's thread should play now. It reads the state instead of taking orders, so
    // nothing waits, and nothing gets lost when no device runs.
    struct Channel {
        std::atomic<const SoundClip*> clip = nullptr;
        std::atomic<uint32_t> turn = 0;  // counts up when another sound begins here
        std::atomic<double> start = 0;   // seconds into the clip
        std::atomic<float> volume = 0, pitch = 1;
        std::atomic<bool> loops = false, sounding = false;
    };
    // The device's own notes about a channel.
    struct Playback {
        const SoundClip* clip = nullptr;
        uint32_t turn = 0;
        double frame = 0;
        float gain = 0;
        bool ended = true;  // until then it holds the clip

        void End();
    };
    static constexpr int kChannels = 48;

    void Restart();
    void Begin(SoundSource& source);
    void Publish(const SoundSource& source);
    void End(SoundSource& source);
    void Release(SoundSource& source);
    void MixChannel(Channel& channel, Playback& playback, float* out, int frames);

    const SoundBank& Bank() const { return bank ? *bank : SoundBank::Get(); }

    const SoundBank* bank;
    std::vector<SoundSource*> playing;
    std::array<SoundSource*, kChannels> owners{};
    int nextChannel = 0;

    std::atomic<bool> paused = false, listenerEnabled = true;
    std::atomic<float> listenerVolume = 1;
    std::array<Channel, kChannels> channels;
    std::array<Playback, kChannels> playbacks;
    float masterGain = 0;
};
