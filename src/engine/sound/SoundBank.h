// All sounds of the game. Their lengths are known at once; a SoundWorker brings their samples later, and only
// once somebody can hear them.
#pragma once
#include <atomic>
#include <cstdint>
#include <deque>
#include <string>
#include <string_view>
#include <vector>

#include "engine/sound/SoundRecipe.h"
#include "engine/sound/Synthesizer.h"

struct SoundClip {
    std::string name;
    double seconds = 0;
    bool loops = false;

    // Only SoundBank::Take touches the samples before `isReady`.
    std::vector<int16_t> samples;
    int channels = 1, rate = 0;
    std::atomic<bool> isReady = false;
};

class SoundBank {
public:
    static SoundBank& Get();  // what lies in assets/sound/

    explicit SoundBank(SoundRecipeReader reader);

    // None when there is no sound of that name.
    const SoundClip* Find(std::string_view name) const;

    size_t Count() const { return recipes.size(); }
    // The samples of one sound. It may take a second.
    RenderedSound Render(size_t number, const std::atomic<bool>* cancelled = nullptr) const;
    void Take(size_t number, RenderedSound sound);  // from now on it can be heard

private:
    std::vector<SoundRecipe> recipes;
    std::deque<SoundClip> clips;  // one for each recipe, in the same order
};
