#include <doctest/doctest.h>

#include <iostream>
#include <sstream>
#include <vector>

#include "app/Options.h"

namespace {
// As from a shell. What is printed is kept out of the tests' own report.
std::optional<Options> Start(std::string line, int& exitCode) {
    std::istringstream stream("hospital " + line);
    std::vector<std::string> words;
    for (std::string word; stream >> word;) words.push_back(word);
    std::vector<char*> pointers;
    for (std::string& word : words) pointers.push_back(word.data());

    std::ostringstream said;
    std::streambuf* out = std::cout.rdbuf(said.rdbuf());
    std::streambuf* problems = std::cerr.rdbuf(said.rdbuf());
    auto options = Options::Parse(int(pointers.size()), pointers.data(), exitCode);
    std::cout.rdbuf(out);
    std::cerr.rdbuf(problems);
    return options;
}
}  // namespace

TEST_CASE("a game starts as it was asked for, or not at all") {
    int exitCode = -1;
    auto options =
        Start("--size 1280x720 --seed 010 --headless --bot --simulate 0.5 --date 03/11/2026", exitCode);
    REQUIRE(options);
    CHECK(options->width == 1280);
    CHECK(options->height == 720);
    CHECK(options->seed == 10);
    CHECK(options->simulateSeconds == 0.5);
    CHECK(options->date->Weekday() == 3);

    const struct {
        const char* line;
        int exitCode;
    } refused[] = {
        {"--help", 0},           {"--version", 0}, {"--size 1280", 1},
        {"--size 9x9", 1},       {"--seed -1", 1}, {"--simulate 0", 1},
        {"--headless --bot", 1}, {"--fly", 1},     {"--date 02/30/2026", 1},
    };
    for (auto& c : refused) {
        CAPTURE(c.line);
        CHECK_FALSE(Start(c.line, exitCode));
        CHECK(exitCode == c.exitCode);
    }
}
