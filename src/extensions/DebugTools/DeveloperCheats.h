// Spares testers hours of play.
#pragma once
#include <span>

#include "engine/Component.h"
#include "mechanics/money/Currency.h"

namespace Quillon::Extensions::DebugTools {

struct DeveloperCheat {
    const char *name, *icon;
    void (*run)(Component& host);
    bool needsScreen = false;  // the menu makes way for what it leads to
};
std::span<const DeveloperCheat> DeveloperCheats();

void Give(Currency currency, int amount);  // where a wallet is

// As if the phone had lain in a drawer for so long.
void SkipTime(double hours);

}  // namespace Quillon::Extensions::DebugTools
