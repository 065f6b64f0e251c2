#include "app/Options.h"

#include <fmt/format.h>

#include <CLI/CLI.hpp>
#include <algorithm>
#include <charconv>

#include "engine/Files.h"
#include "engine/Text.h"

namespace {
// Each tells what is wrong with a value; nothing when it is fine.
std::string ReadSize(const std::string& text, int& width, int& height) {
    constexpr int kLeast = 100, kMost = 16384;  // pixels; graphics drivers draw no more
    char rest = 0;
    bool isSize = std::sscanf(text.c_str(), "%dx%d%c", &width, &height, &rest) == 2;
    if (!isSize) return "write it as WIDTHxHEIGHT, such as 720x1280";
    bool fits = std::min(width, height) >= kLeast && std::max(width, height) <= kMost;
    return fits ? "" : fmt::format("each side needs {} to {} pixels", kLeast, kMost);
}

std::string ReadNotch(const std::string& text, Vector4& notch) {
    constexpr float kMost = 400;  // pixels; something must be left to play on
    char rest = 0;
    int count = std::sscanf(text.c_str(), "%f,%f,%f,%f%c", &notch.x, &notch.y, &notch.z, &notch.w, &rest);
    bool isNotch = count == 4 && glm::all(glm::greaterThanEqual(notch, Vector4(0))) &&
                   glm::all(glm::lessThanEqual(notch, Vector4(kMost)));
    return isNotch ? "" : "write it as LEFT,TOP,RIGHT,BOTTOM, such as 0,90,0,40";
}

std::string ReadSeed(const std::string& text, std::optional<uint64_t>& seed) {
    const char* end = text.data() + text.size();
    auto [rest, problem] = std::from_chars(text.data(), end, seed.emplace());
    return problem == std::errc() && rest == end ? "" : "write a whole number, such as 7";
}

std::string ReadDay(const std::string& text, std::optional<Date>& date) {
    date = ParseDate(text + " 10:00:00");
    return date ? "" : "write it as MM/DD/YYYY, such as 03/11/2026";
}

std::string CheckSeconds(const std::string& text) {
    return ParseFloat(text).value_or(0) > 0 ? "" : "write a number of seconds above 0";
}
}  // namespace

std::optional<Options> Options::Parse(int count, char** words, int& exitCode) {
    Options options;
    if (count > 0) options.program = words[0];
    std::string size, notch, seed, day;
    CLI::App app{"Run three hospitals: treat patients, earn money, build on.", "hospital"};
    app.set_version_flag("--version", std::string("hospital ") + GameVersion());
    app.add_option("--profile", options.profile, "Folder of the profile (default: the user's data folder)")
        ->type_name("DIR");
    app.add_option("--scene", options.scene, "Open this scene instead of the stored one")->type_name("NAME");
    app.add_option("--size", size, "Size of the window, such as 720x1280")
        ->type_name("WxH")
        ->check([&](const std::string& text) { return ReadSize(text, options.width, options.height); });
    app.add_option("--notch", notch, "Act as a phone with a notch: the pixels that each side loses")
        ->type_name("L,T,R,B")
        ->check([&](const std::string& text) { return ReadNotch(text, options.notch); });
    app.add_option("--cloud", options.cloud,
                   "Act as the account server, too: folder for the player's account (the progress stays in "
                   "the profile)")
        ->type_name("DIR");
    app.add_flag("--fullscreen", options.isFullscreen, "Fill the screen");
    app.add_flag("--mute", options.isMuted, "No sound");
    app.add_option("--seed", seed, "Seed of every random draw")
        ->type_name("N")
        ->check([&](const std::string& text) { return ReadSeed(text, options.seed); });
    app.add_flag("--headless", options.isHeadless, "No window; time runs as fast as the machine can");
    app.add_option("--date", day, "Day on which a headless run begins (default: today)")
        ->type_name("MM/DD/YYYY")
        ->check([&](const std::string& text) { return ReadDay(text, options.date); });
    app.add_option("--simulate", options.simulateSeconds, "End after so much game time")
        ->type_name("SECONDS")
        ->check(CheckSeconds);
    app.add_flag("--bot", options.hasBot, "Let the game play by itself");
    app.add_flag("--experienced", options.isExperienced, "Begin as a player who knows the tutorials");
    app.add_option("--script", options.script,
                   "Run console commands from a file (- reads standard input); `help` lists them")
        ->type_name("FILE");
    app.add_option("--screenshot", options.screenshot, "Save a picture of the last frame")->type_name("FILE");
    app.add_flag("--check-data", options.checksData, "Check all tables and scenes, then end");
    app.add_flag("--developer", options.isDeveloper, "Console (F1), debug menus and cheat keys");
    try {
        app.parse(count, words);
        if (options.date && !options.isHeadless)
            throw CLI::ValidationError("--date", "a window follows the machine's clock: add --headless");
        if (options.isHeadless && options.hasBot && options.simulateSeconds == 0 && options.script.empty())
            throw CLI::ValidationError(
                "--bot", "without a window it would play for ever: add --simulate SECONDS or --script FILE");
    } catch (const CLI::ParseError& error) {
        exitCode = app.exit(error) == 0 ? 0 : 1;
        return std::nullopt;
    }
    return options;
}
