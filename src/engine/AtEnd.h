// Gives back what a routine has taken, however it ends: also when somebody stops it half-way.
//
//     isTaken = true;
//     AtEnd free([this] { isTaken = false; });
#pragma once
#include <utility>

template <class Act>
class [[nodiscard]] AtEnd {
public:
    explicit AtEnd(Act act) : act(std::move(act)) {}
    AtEnd(const AtEnd&) = delete;
    ~AtEnd() { act(); }

private:
    Act act;
};
