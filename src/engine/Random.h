// Chance. One seeded source decides everything in the game, so the same seed and input give the same run
// on every machine.
#pragma once
#include <cstdint>

class RandomSource {
public:
    explicit RandomSource(uint64_t seed = 1) { Seed(seed); }
    void Seed(uint64_t seed);
    uint32_t Next();

    // Whole numbers: the first bound can come up, the second can't. Bounds may stand in reverse.
    int Range(int first, int second);
    // Decimals: both bounds can come up.
    float Range(float first, float second);

private:
    uint64_t state = 0;
};

struct Random {
    static inline RandomSource source;      // the game's own
    static inline RandomSource decoration;  // for what is only looked at: it must not change what happens

    static void Seed(uint64_t seed) { source.Seed(seed); }
    static int Range(int first, int second) { return source.Range(first, second); }
    static float Range(float first, float second) { return source.Range(first, second); }
};
