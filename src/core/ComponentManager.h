// The size of rewards in money: they grow with the hospital.
#pragma once
#include <vector>

#include "engine/SceneObject.h"

class OwnershipBase;
class PayStation;

// The scale is the highest price that the player has met here. It never falls, so a prize is worth no less
// once the dear thing was bought.
class ComponentManager final : public Component, public Single<ComponentManager> {
public:
    // ---- From the scene: all that can be bought
    std::vector<Ref<OwnershipBase>> ownerships;
    std::vector<Ref<PayStation>> roomUpgrades, helperUpgrades;

    static int GetMoneyBagValue();
    static int GetMoneyBagValueVet();
    static int GetVIPMoneyValue();

    // The badges of the season on everything that earns its points.
    void ActiveHealingJourney();
    void DisabledHeailngJourney();

    void OnCreated() override { BecomeInstance(); }
    void Describe(Report& report) const override;

private:
    int HighestPrice() const;
    template <class Call>
    void ForEachPad(Call call) const;
};
