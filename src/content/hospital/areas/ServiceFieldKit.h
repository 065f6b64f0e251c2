// Parts that all service fields share, whatever they look like: the zones, signs and piles of their work,
// and the pads that sell it.
#pragma once
#include <span>

#include "content/hospital/pads/MoneyPile.h"
#include "content/hospital/pads/PadBuilder.h"
#include "engine/SceneObject.h"

class AreaHelper;
class ServiceField;
class ServiceSpot;
enum class Wing;

namespace ServiceFieldKit {
// The guest's place is known already.
void AddSpot(ServiceField& field, ServiceSpot& spot, SceneObject& workPoint);
// Below `maker`, which asks for supplies when it has run dry. The children of `slots` are the places.
void AddStock(ServiceField& field, SceneObject& maker, SceneObject& slots, float wishHeight);
void AddIntake(ServiceField& field, Vector3 place);  // where the player brings supplies
void AddMoney(ServiceField& field, const char* name, Vector3 place, MoneyPileSize size);
void Employ(ServiceField& field, AreaHelper& cleaner);

struct Pads {
    const char* field;                   // brings the first spots ...
    std::span<const char* const> spots;  // ... and each of these one of the last
    const char* cleaner;
};
void Sell(ServiceField& field, HospitalBuilder& builder, PadBuilder& pads, Wing side, const Pads& ids);

// The pads that raise the cleaner stand below the one that hired them.
template <class Upgrade, class Cleaner>
void SellUpgrades(const PadBuilder& pads, const char* hiring, Cleaner& cleaner) {
    PayStation* pad = pads.Find(hiring);
    if (!pad) return;
    for (auto* upgrade : pad->Object().template AllBelow<Upgrade>(true)) upgrade->helperForUpgrade = cleaner;
}
}  // namespace ServiceFieldKit
