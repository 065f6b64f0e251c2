#include "extensions/DebugTools/CheatCheck.h"

#include "engine/Store.h"

namespace Quillon::Extensions::DebugTools {

static constexpr const char* kCheat = "cheat";

void CheatCheck::SetCheatActive(bool isActive) { Store().SetInt(kCheat, isActive); }

void CheatCheck::OnStarted() {
    if (!Store().Has(kCheat)) SetCheatActive(true);
    Refresh();
}

void CheatCheck::Refresh() const {
    bool isActive = Store().GetInt(kCheat) == 1;
    MoneyCheat->SetActive(isActive), GemCheat->SetActive(isActive);
}

}  // namespace Quillon::Extensions::DebugTools
