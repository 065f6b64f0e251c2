#include "economy/ABTestManager.h"

#include <algorithm>

#include "economy/LevelInfo.h"
#include "economy/Ownership.h"
#include "engine/DeveloperMode.h"
#include "engine/Log.h"
#include "engine/Store.h"
#include "engine/World.h"
#include "engine/interface/Label.h"
#include "mechanics/money/UpgradePoint.h"
#include "mechanics/progress/ProgressBase.h"

void ABTestManager::OnCreated() {
    BecomeInstance();
    if (!Store().Has("ABTest")) Store().SetInt("ABTest", 1);
    Pharmacy_start = Store().GetCount("ABTest");
}

void ABTestManager::SetOwn() {
    OpenStarOwn = Pharmacy_start + 1;
    std::string level = std::to_string(OpenStarOwn);
    if (LockStarText) LockStarText->SetText(level);
    if (levelInfo) levelInfo->level = level;
    auto& unlocks = Hospital().Progress().levelUnlocks;
    if (size_t(Pharmacy_start) < unlocks.size()) {
        unlocks[size_t(Pharmacy_start)].lockObjects.push_back(Lock);
        unlocks[size_t(Pharmacy_start)].unlockObjects.push_back(PharmacyOwnership);
    }
    SetOpeningRules();
}

void ABTestManager::SetOpeningRules() {
    size_t variant = size_t(Pharmacy_start) - 1;
    if (Pharmacy_start < 1 || variant >= ABTestOpeningOrderList.size()) return;  // the usual order
    const OpeningOrderList& order = ABTestOpeningOrderList[variant];
    for (size_t offer = 0; offer < kOffers; offer++)
        if (order[offer] && offers[offer]) OwnershipAddToOpenList(*order[offer], *offers[offer]);
}

void ABTestManager::OwnershipAddToOpenList(SceneObject& pad, SceneObject& opens) {
    if (auto* ownership = pad.Get<Ownership>())
        ownership->OpenVisuals.push_back(opens);
    else if (auto* upgrade = pad.Get<UpgradePoint>())
        upgrade->OpenVisuals.push_back(opens);
}

void ABTestManager::StartOver(int variant) {
    if (!DeveloperMode::isOn) return;
    Store().DeleteAll();
    Store().SetInt("ABTest", variant);
    // From here on nothing is kept: what the hospital books as it closes would be back in the fresh profile.
    ReplaceStore(nullptr);
    Log::Info("Game is exiting");
    if (World::Get().endProgram) World::Get().endProgram();
}
