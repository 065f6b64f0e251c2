// Callers that wait for the phone's answer. Whoever is answered is taken out first, so that the callback may
// ask again at once.
#pragma once
#include <deque>
#include <functional>
#include <map>
#include <string>
#include <string_view>
#include <utility>

namespace Qz {

// One caller at a time: the newest takes the place.
template <class... Args>
class PendingAnswer {
public:
    using Callback = std::function<void(Args...)>;

    void Wait(Callback callback) { waiting = std::move(callback); }
    bool IsWaiting() const { return bool(waiting); }
    void Answer(Args... args) {
        if (Callback callback = std::exchange(waiting, nullptr)) callback(args...);
    }
    // A listener that goes on listening.
    void Tell(Args... args) const {
        if (Callback callback = waiting) callback(args...);
    }

private:
    Callback waiting;
};

// Several callers under each key, in the order in which they asked.
template <class... Args>
class PendingAnswers {
public:
    using Callback = std::function<void(Args...)>;

    void Wait(std::string_view key, Callback callback) {
        waiting[std::string(key)].push_back(std::move(callback));
    }
    bool IsWaiting(std::string_view key) const {
        auto found = waiting.find(key);
        return found != waiting.end() && !found->second.empty();
    }
    // The one who has waited longest.
    bool Answer(std::string_view key, Args... args) {
        auto found = waiting.find(key);
        if (found == waiting.end() || found->second.empty()) return false;
        Callback oldest = std::move(found->second.front());
        found->second.pop_front();
        if (oldest) oldest(args...);
        return true;
    }
    bool AnswerAll(std::string_view key, Args... args) {
        auto found = waiting.find(key);
        if (found == waiting.end() || found->second.empty()) return false;
        for (Callback& callback : std::exchange(found->second, {}))
            if (callback) callback(args...);
        return true;
    }
    void Forget(std::string_view key) {
        if (auto found = waiting.find(key); found != waiting.end()) found->second.clear();
    }

private:
    std::map<std::string, std::deque<Callback>, std::less<>> waiting;
};

}  // namespace Qz
