#include "extensions/DebugTools/CheatCheck.h"

#include "engine/Store.h"
#include "engine/World.h"

namespace Quillon::Extensions::DebugTools {

static constexpr const char* kCheat = "cheat";

void CheatCheck::OnStarted() {
    if (!Store().Has(kCheat)) Store().SetInt(kCheat, 1);
    Refresh();
}

void CheatCheck::Refresh() const {
    bool isActive = Store().GetInt(kCheat) == 1;
    MoneyCheat->SetActive(isActive), GemCheat->SetActive(isActive);
}

void CheatChecker::OnStarted() {
    Store().SetInt(kCheat, isCheatActive);
    if (auto* buttons = World::Get().FindFirst<CheatCheck>(true)) buttons->Refresh();
}

}  // namespace Quillon::Extensions::DebugTools
