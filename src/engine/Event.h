// Something that happened, told to everybody who asked.
#pragma once
#include <algorithm>
#include <functional>
#include <vector>

#include "engine/Ref.h"

// Puts static state back to its first value, so that a test starts like a fresh run of the game.
class Statics {
public:
    // Always true: `static const bool isReset = Statics::OnReset(...)` registers once.
    static bool OnReset(std::function<void()> reset);
    static void Reset();
};

// A static value that outlives scenes but not a run.
template <class T>
class PerRun {
public:
    explicit PerRun(T first = {}) : value(first), first(first) {
        Statics::OnReset([this] { value = this->first; });
    }
    PerRun(const PerRun&) = delete;
    operator const T&() const { return value; }
    PerRun& operator=(const T& other) { return value = other, *this; }
    T* operator->() { return &value; }
    T& operator*() { return value; }

private:
    T value, first;
};

// Listeners run in the order of their subscription, inside the raise. A subscription ends with its owner.
template <class... Args>
class Event {
public:
    using Handler = std::function<void(Args...)>;

    Event() = default;
    Event(const Event&) {}  // a copy of its owner has no listeners yet
    Event& operator=(const Event&) { return *this; }

    void Add(Ref<Living> owner, Handler handler) {
        (raising ? joining : listeners).push_back({owner, std::move(handler), false});
    }
    void Remove(const Living& owner) {
        for (auto* list : {&listeners, &joining})
            for (Listener& one : *list)
                if (one.owner == &owner) one.isGone = true;
        Tidy();
    }
    void Clear() {
        for (auto* list : {&listeners, &joining})
            for (Listener& one : *list) one.isGone = true;
        Tidy();
    }
    bool HasListeners() const {
        return std::any_of(listeners.begin(), listeners.end(), [](auto& one) { return one.IsThere(); });
    }

    void operator()(Args... args) {
        raising++;
        for (size_t i = 0; i < listeners.size(); i++)
            if (listeners[i].IsThere()) listeners[i].handler(args...);
        raising--;
        Tidy();
    }

private:
    struct Listener {
        Ref<Living> owner;
        Handler handler;
        bool isGone;
        bool IsThere() const { return !isGone && owner; }
    };
    void Tidy() {
        if (raising) return;
        std::erase_if(listeners, [](auto& one) { return !one.IsThere(); });
        for (Listener& one : joining)
            if (one.IsThere()) listeners.push_back(std::move(one));
        joining.clear();
    }

    std::vector<Listener> listeners, joining;  // joining: subscribed during a raise
    int raising = 0;
};
