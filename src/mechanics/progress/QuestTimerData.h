// A countdown of the daily quests, as its file keeps it.
#pragma once
#include <cstdint>
#include <optional>
#include <string>
#include <string_view>

// The layout is fixed to the byte. Whatever differs in a name, a type or the length is no such record.
struct QuestTimerData {
    float timeRemaining = 0;     // seconds
    int64_t lastLogoutTime = 0;  // ticks on the wall clock

    std::string Write(std::string_view className) const;
    static std::optional<QuestTimerData> Read(std::string_view file, std::string_view className);
};
