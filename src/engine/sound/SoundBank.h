// All sounds of the game. Their lengths are known at once; a SoundWorker brings their samples later, and only
// once somebody can hear them. Tunes are large, so only those have samples that somebody might play.
#pragma once
#include <atomic>
#include <cstdint>
#include <deque>
#include <functional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/sound/SoundRecipe.h"
#include "engine/sound/Synthesizer.h"

struct SoundClip {
    std::string name;
    double seconds = 0;
    bool loops = false;

    // Only the bank touches the samples before `isReady`.
    std::vector<int16_t> samples;
    int channels = 1, rate = 0;
    std::atomic<bool> isReady = false;

    // The device's thread holds on to the samples while it plays them. False: there are none now.
    bool Hold() const;
    void LetGo() const { listeners--; }

private:
    friend class SoundBank;
    bool IsWanted() const { return !IsTune(seconds) || sources > 0; }

    mutable std::atomic<int> sources = 0, listeners = 0;
};

class SoundBank {
public:
    static SoundBank& Get();  // what lies in assets/sound/

    explicit SoundBank(SoundRecipeReader reader);

    // None when there is no sound of that name.
    const SoundClip* Find(std::string_view name) const;

    // For a source that might play it, from its first moment to its last.
    void AddSource(const SoundClip& clip) const;
    void RemoveSource(const SoundClip& clip) const { clip.sources--; }
    std::function<void()> onMissing;  // somebody wants a tune

    size_t Count() const { return recipes.size(); }
    bool IsMissing(size_t number) const { return clips[number].IsWanted() && !clips[number].isReady; }
    // The samples of one sound. It may take a second.
    RenderedSound Render(size_t number, const std::atomic<bool>* cancelled = nullptr) const;
    void Take(size_t number, RenderedSound sound);  // from now on it can be heard
    void ForgetUnused();

private:
    std::vector<SoundRecipe> recipes;
    std::deque<SoundClip> clips;  // one for each recipe, in the same order
};
