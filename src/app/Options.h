// The options of the command line.
#pragma once
#include <cstdint>
#include <optional>
#include <string>

#include "engine/Date.h"
#include "engine/Math.h"

struct Options {
    std::string program = "hospital";  // as it was called, for hints that can be copied
    std::string profile;               // folder; empty: the user's own
    std::string scene;                 // empty: where the player was last
    int width = 0, height = 0;         // 0: as suits the screen
    Vector4 notch{0};                  // what it covers: left, top, right, bottom, in pixels
    std::string cloud;                 // folder of the account server's stand-in; empty: there is no server
    bool isFullscreen = false, isMuted = false;
    std::optional<uint64_t> seed;
    std::optional<Date> date;  // on which a headless run begins; none: today
    bool isHeadless = false, hasBot = false, isDeveloper = false, checksData = false;
    bool isExperienced = false;
    double simulateSeconds = 0;  // 0: until the player leaves
    std::string script, screenshot;

    // None when there is nothing to play: the exit code then says how it ended.
    static std::optional<Options> Parse(int count, char** words, int& exitCode);
};
