// Tries out in which order the pharmacy and what belongs to it are offered. Which variant a player has stays
// with the profile.
#pragma once
#include <array>
#include <vector>

#include "engine/SceneObject.h"

class Label;
class LevelInfo;

class ABTestManager final : public Component, public Single<ABTestManager> {
public:
    enum Offer {
        PharmacyUpgrade1,
        PharmacyUpgrade2,
        DeskHelper,
        FarmerHelper,
        FarmerHelperUpgrade1,
        FarmerHelperUpgrade2,
        kOffers
    };
    using OpeningOrderList = std::array<Ref<SceneObject>, kOffers>;  // the pad that opens each offer

    // ---- What the scene sets
    std::array<Ref<SceneObject>, kOffers> offers;
    Ref<SceneObject> Lock, PharmacyOwnership;
    Ref<Label> LockStarText;
    Ref<LevelInfo> levelInfo;
    std::vector<OpeningOrderList> ABTestOpeningOrderList;  // by variant, from 1

    int Pharmacy_start = 1;  // the variant; also the level that brings the pharmacy
    int OpenStarOwn = 0;     // that level as players count

    void SetOwn();
    void SetOpeningRules();
    static void OwnershipAddToOpenList(SceneObject& pad, SceneObject& opens);

    // For developers: a fresh profile with this variant.
    void TestA() { StartOver(0); }
    void TestB() { StartOver(1); }
    void TestC() { StartOver(2); }
    void TestD() { StartOver(3); }

    void OnCreated() override;

private:
    static void StartOver(int variant);
};
