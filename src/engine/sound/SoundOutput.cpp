#include "engine/sound/SoundOutput.h"

#include <SDL2/SDL.h>

#include "engine/Log.h"
#include "engine/sound/Synthesizer.h"

SoundOutput::SoundOutput() {
    SDL_AudioSpec wanted{};
    wanted.freq = kSampleRate;
    wanted.format = AUDIO_F32SYS;
    wanted.channels = 2;
    wanted.samples = 1024;
    wanted.userdata = &SoundMixer::Get();
    wanted.callback = [](void* mixer, Uint8* out, int bytes) {
        static_cast<SoundMixer*>(mixer)->Mix(reinterpret_cast<float*>(out), bytes / int(2 * sizeof(float)));
    };
    if (SDL_InitSubSystem(SDL_INIT_AUDIO) == 0) device = SDL_OpenAudioDevice(nullptr, 0, &wanted, nullptr, 0);
    if (!device) {
        Log::Warning("No sound: {}", SDL_GetError());
        return;
    }
    worker.emplace(SoundBank::Get());
    SDL_PauseAudioDevice(device, 0);
}

void SoundOutput::SetPaused(bool on) {
    if (device) SDL_PauseAudioDevice(device, on);
}

SoundOutput::~SoundOutput() {
    // Waits for the device's thread, so the mixer may go afterwards.
    if (device) SDL_CloseAudioDevice(device);
}
