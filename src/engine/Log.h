// The game's reports: to standard error, to the console panel and to tests.
#pragma once
#include <fmt/core.h>

#include <deque>
#include <functional>
#include <string>

enum class LogLevel { Info, Warning, Error };

struct LogLine {
    LogLevel level;
    std::string text;
};

class Log {
public:
    template <class... Args>
    static void Info(fmt::format_string<Args...> text, Args&&... args) {
        Write(LogLevel::Info, fmt::format(text, std::forward<Args>(args)...));
    }
    template <class... Args>
    static void Warning(fmt::format_string<Args...> text, Args&&... args) {
        Write(LogLevel::Warning, fmt::format(text, std::forward<Args>(args)...));
    }
    template <class... Args>
    static void Error(fmt::format_string<Args...> text, Args&&... args) {
        errors++;
        Write(LogLevel::Error, fmt::format(text, std::forward<Args>(args)...));
    }
    // Lines that belong to normal play although they are written at a high level. They are no sign of
    // trouble, so they don't go to standard error.
    template <class... Args>
    static void ErrorTrace(fmt::format_string<Args...> text, Args&&... args) {
        Keep(LogLevel::Error, fmt::format(text, std::forward<Args>(args)...));
    }
    template <class... Args>
    static void WarningTrace(fmt::format_string<Args...> text, Args&&... args) {
        Keep(LogLevel::Warning, fmt::format(text, std::forward<Args>(args)...));
    }

    static int ErrorCount() { return errors; }
    // The newest lines, the oldest first.
    static const std::deque<LogLine>& Lines() { return lines; }
    static bool Contains(std::string_view part);
    static void Clear();

    static inline LogLevel shown = LogLevel::Warning;  // what goes to standard error
    static inline bool quiet = false;                  // nothing goes there

private:
    static void Write(LogLevel level, std::string text);
    static void Keep(LogLevel level, std::string text);

    static inline std::deque<LogLine> lines;
    static inline int errors = 0;
};
