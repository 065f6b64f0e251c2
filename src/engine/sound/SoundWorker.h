// Makes the samples of a bank's sounds beside the game, one sound after the other.
#pragma once
#include <atomic>
#include <thread>

#include "engine/sound/SoundBank.h"

class SoundWorker {
public:
    explicit SoundWorker(SoundBank& bank);  // begins at once
    ~SoundWorker();                         // breaks off
    void Finish();                          // waits for the last sound

private:
    std::atomic<bool> isCancelled = false;
    std::thread thread;
};
