#include "engine/Event.h"

namespace {
std::vector<std::function<void()>>& Resets() {
    static std::vector<std::function<void()>> resets;
    return resets;
}
}  // namespace

bool Statics::OnReset(std::function<void()> reset) {
    Resets().push_back(std::move(reset));
    return true;
}

void Statics::Reset() {
    for (auto& reset : Resets()) reset();
}
