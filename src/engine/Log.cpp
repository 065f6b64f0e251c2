#include "engine/Log.h"

#include <algorithm>
#include <cstdio>

void Log::Write(LogLevel level, std::string text) {
    if (!quiet && level >= shown) {
        const char* names[] = {"info", "warning", "error"};
        std::fprintf(stderr, "%s: %s\n", names[int(level)], text.c_str());
    }
    Keep(level, std::move(text));
}

void Log::Keep(LogLevel level, std::string text) {
    constexpr size_t kKept = 2000;
    if (lines.size() == kKept) lines.pop_front();
    lines.push_back({level, std::move(text)});
}

bool Log::Contains(std::string_view part) {
    return std::any_of(lines.begin(), lines.end(),
                       [part](const LogLine& line) { return line.text.find(part) != std::string::npos; });
}

void Log::Clear() {
    lines.clear();
    errors = 0;
}
