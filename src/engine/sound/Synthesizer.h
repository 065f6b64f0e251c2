// Turns a recipe into samples. The same recipe gives the same samples in every run.
#pragma once
#include <atomic>
#include <cstdint>
#include <vector>

#include "engine/sound/SoundRecipe.h"

inline constexpr int kSampleRate = 44100;
constexpr bool IsTune(double seconds) { return seconds > 10; }  // an effect is shorter

struct RenderedSound {
    std::vector<int16_t> samples;  // left and right take turns when there are two channels
    int channels = 1;
    int rate = kSampleRate;
};

// Every sound comes out equally loud to the ear, so that a recipe's `loudness` alone decides what stands
// out. `cancelled` ends a long rendering early, with nothing rendered.
RenderedSound RenderSound(const SoundRecipe& recipe, const std::atomic<bool>* cancelled = nullptr);
