// Chance for sounds: cheap enough for every single sample, and the same in every run.
#pragma once
#include <cstdint>

class Noise {
public:
    explicit Noise(uint32_t seed) : state(seed * 2654435761u | 1) {}

    float Share() { return float(Next() >> 8) * 0x1p-24f; }  // 0 to 1
    float Wave() { return Share() * 2 - 1; }                 // -1 to 1

private:
    uint32_t Next() {
        state ^= state << 13;
        state ^= state >> 17;
        return state ^= state << 5;
    }
    uint32_t state;
};
