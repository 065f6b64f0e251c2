// A phone's reports to the publisher: statistics, adverts shown, pages opened. Here they stay on this
// computer; only the newest lines are kept.
#pragma once
#include <deque>
#include <string>

namespace Qz {

class EventLog {
public:
    void Add(std::string line) {
        if (lines.size() == kLines) lines.pop_front();
        lines.push_back(std::move(line));
    }
    const std::deque<std::string>& Lines() const { return lines; }

private:
    static constexpr size_t kLines = 100;
    std::deque<std::string> lines;
};

}  // namespace Qz
