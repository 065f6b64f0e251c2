// The device that makes the mixer heard. Without one the game plays on in silence.
#pragma once
#include <cstdint>
#include <optional>

#include "engine/sound/SoundMixer.h"
#include "engine/sound/SoundWorker.h"

class SoundOutput {
public:
    SoundOutput();
    ~SoundOutput();
    SoundOutput(const SoundOutput&) = delete;
    SoundOutput& operator=(const SoundOutput&) = delete;

    // For a game in the background: the device sleeps, whatever the mixer plays.
    void SetPaused(bool on);
    bool IsOpen() const { return device != 0; }

private:
    uint32_t device = 0;
    std::optional<SoundWorker> worker;
};
