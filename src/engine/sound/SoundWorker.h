// Makes the samples of a bank's sounds beside the game, one sound after the other, and those of a tune when
// somebody wants it.
#pragma once
#include <atomic>
#include <thread>

#include "engine/sound/SoundBank.h"

class SoundWorker {
public:
    explicit SoundWorker(SoundBank& bank);  // begins at once
    ~SoundWorker();                         // breaks off
    void Finish();                          // waits for the last sound, and makes no more

private:
    void Work();
    void Wake();

    SoundBank& bank;
    std::atomic<bool> isCancelled = false, isLastRound = false;
    std::atomic<uint32_t> calls = 0;
    std::thread thread;
};
