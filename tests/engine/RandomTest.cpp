#include <doctest/doctest.h>

#include <algorithm>
#include <cmath>
#include <cstdint>

#include "engine/Random.h"

TEST_CASE("chance keeps to its bounds") {
    struct {
        const char* story;
        int first, second, least, most;
    } cases[] = {
        {"the second bound stays out", 0, 3, 0, 2},
        {"reversed bounds", 3, 0, 1, 3},
        {"only one choice", 5, 5, 5, 5},
        {"everything", INT32_MIN, INT32_MAX, INT32_MIN, INT32_MAX - 1},
    };
    RandomSource random(7);
    for (auto& c : cases) {
        CAPTURE(c.story);
        int least = INT32_MAX, most = INT32_MIN;
        for (int i = 0; i < 1000; i++) {
            int drawn = random.Range(c.first, c.second);
            least = std::min(least, drawn), most = std::max(most, drawn);
        }
        CHECK(least >= c.least);
        CHECK(most <= c.most);
        if (c.most - int64_t(c.least) < 10) CHECK((least == c.least && most == c.most));
    }
    for (int i = 0; i < 1000; i++) {
        float drawn = random.Range(0.75f, -0.75f);
        REQUIRE(std::abs(drawn) <= 0.75f);
    }
}

TEST_CASE("the same seed tells the same story on every machine") {
    RandomSource random(42);
    CHECK(random.Range(0, 1000) == 761);
    CHECK(random.Range(0, 1000) == 418);
    CHECK(random.Range(0.f, 1.f) == doctest::Approx(0.448115));
}
