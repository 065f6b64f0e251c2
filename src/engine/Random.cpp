#include "engine/Random.h"

#include <bit>

// PCG: small, fast and the same everywhere, unlike the distributions of the standard library.
uint32_t RandomSource::Next() {
    uint64_t old = state;
    state = old * 6364136223846793005u + 1442695040888963407u;
    return std::rotr(uint32_t((old >> 18 ^ old) >> 27), int(old >> 59));
}

void RandomSource::Seed(uint64_t seed) {
    state = 0;
    Next();
    state += seed;
    Next();
}

int RandomSource::Range(int first, int second) {
    int64_t span = int64_t(second) - first;
    uint64_t count = uint64_t(span < 0 ? -span : span);
    int64_t step = int64_t(Next() * count >> 32);
    return int(first + (span < 0 ? -step : step));
}

float RandomSource::Range(float first, float second) {
    constexpr uint32_t kSteps = (1u << 24) - 1;
    double share = double(Next() >> 8) / kSteps;
    return float(first + (double(second) - first) * share);
}
