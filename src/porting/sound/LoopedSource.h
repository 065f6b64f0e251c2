// Plays its clip again and again where it is told to: most clips end by themselves.
#pragma once
#include "engine/sound/SoundMixer.h"

namespace Kx {

class LoopedSource : public SoundSource {
public:
    explicit LoopedSource(std::string_view clip) : SoundSource(SoundMixer::Get(), clip) {}

    bool loop = false;

    void Play() { isOn = true, SoundSource::Play(); }
    void Continue() {
        if (!IsPlaying()) Play();
    }
    void Stop() { isOn = false, SoundSource::Stop(); }
    void GoOn() {  // once a frame
        if (loop && isOn) Continue();
    }

private:
    bool isOn = false;
};

}  // namespace Kx
