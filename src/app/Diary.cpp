#include "app/Diary.h"

#include <fmt/format.h>

#include <algorithm>

#include "engine/Clock.h"
#include "engine/Report.h"
#include "engine/World.h"
#include "mechanics/money/PayStation.h"
#include "mechanics/progress/ProgressBase.h"

void Diary::OnCreated() {
    BecomeInstance();
    World::Get().sceneOpened.Add(this, [this](const Scene&) { BeginAnew(); });
}

void Diary::BeginAnew() {
    entries.clear();
    begun = lastBought = Clock::Get().GameSeconds();
    level = bought = 0;
    pads.clear();
    for (PayStation* pad : World::Get().FindAll<PayStation>(true)) {
        pads.push_back(*pad);
        pad->OnBought.Add(this, [this, pad] {
            double now = Clock::Get().GameSeconds();
            Write(pad->Object().Name(), pad->totalPrice, (now - std::exchange(lastBought, now)) / 60);
            bought++;
        });
    }
    if (auto* progress = World::Get().FindFirst<ProgressBase>(true))
        progress->OnLevelUp.Add(this, [this](int reached) {
            level = reached;
            Write(fmt::format("Level {}", reached), 0, 0);
        });
}

void Diary::Write(std::string what, int price, double waited) {
    entries.push_back({(Clock::Get().GameSeconds() - begun) / 60, std::move(what), price, waited});
}

int Diary::ForSale() const {
    return int(std::ranges::count_if(pads, [](const Ref<PayStation>& pad) { return pad && !pad->owned; }));
}

double Diary::LongestWait() const {
    double longest = 0;
    for (const Entry& entry : entries) longest = std::max(longest, entry.waited);
    return longest;
}

std::string Diary::Text() const {
    std::string text;
    for (const Entry& entry : entries)
        text += fmt::format("{:6.1f} min  {:16} {:5}  waited {:.1f}\n", entry.minute, entry.what, entry.price,
                            entry.waited);
    return text;
}

void Diary::Describe(Report& report) const {
    report("level", level)("bought", bought)("forSale", ForSale())("longestWait", LongestWait());
}
