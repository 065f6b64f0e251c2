// How a hospital grew: when each level was reached and each thing bought, for whoever sets the prices.
#pragma once
#include <string>
#include <vector>

#include "engine/Component.h"

class PayStation;

// Starts anew with every scene. The wait for a purchase counts from the one before: all that time the player
// found nothing that the money was enough for.
class Diary final : public Component, public Single<Diary> {
public:
    struct Entry {
        double minute;
        std::string what;  // a pad's name, or "Level 3"
        int price;
        double waited;  // minutes
    };
    const std::vector<Entry>& Entries() const { return entries; }
    double LongestWait() const;  // minutes
    int ForSale() const;         // pads that are not bought yet, seen or not
    bool IsAllBought() const { return ForSale() == 0; }
    std::string Text() const;  // a line for each entry

    void OnCreated() override;
    // Fields: level, bought, forSale, longestWait.
    void Describe(Report& report) const override;

private:
    void BeginAnew();
    void Write(std::string what, int price, double waited);

    std::vector<Entry> entries;
    std::vector<Ref<PayStation>> pads;  // those of earlier games go, or say that they are owned
    double begun = 0, lastBought = 0;   // game time in seconds
    int level = 0, bought = 0;
};
