// All sounds of the game. Their lengths are known at once; their samples are made in the background,
// and only once somebody can hear them.
#pragma once
#include <atomic>
#include <cstdint>
#include <deque>
#include <string>
#include <string_view>
#include <thread>
#include <vector>

#include "engine/sound/SoundRecipe.h"

struct SoundClip {
    std::string name;
    double seconds = 0;
    bool loops = false;

    // Only the thread that makes them touches the samples before `isReady`.
    std::vector<int16_t> samples;
    int channels = 1, rate = 0;
    std::atomic<bool> isReady = false;
};

class SoundBank {
public:
    static SoundBank& Get();  // what lies in assets/sound/

    explicit SoundBank(SoundRecipeReader reader);
    ~SoundBank();

    // None when there is no sound of that name.
    const SoundClip* Find(std::string_view name) const;

    void StartRendering();
    void FinishRendering();

private:
    std::vector<SoundRecipe> recipes;
    std::deque<SoundClip> clips;  // one for each recipe, in the same order

    std::atomic<bool> cancelled = false;
    std::thread worker;
};

// Every mistake in assets/sound/, with file and line.
std::vector<std::string> CheckSoundRecipes();
