// Shows the income of the hospital that is chosen on the map.
#pragma once
#include <functional>
#include <string>

#include "engine/Component.h"

namespace Quillon::Extensions::PassiveIncome {

// The figures on its card.
struct PassiveIncomeFigures {
    std::string icon;            // of the hospital's money
    std::string balance;         // what the hospital has already
    std::string cash;            // "<color=#42FF78>1.2K</color>/3.0K"
    float share = 0;             // of the most that it can earn alone
    std::string gain, nextGain;  // "+600/h"
    int claimGems = 0;
    bool canClaim = false, hasClaimGems = false;
    enum class Upgrade { Tokens, Gems, Highest } upgrade = Upgrade::Tokens;
    int upgradePrice = 0;
    bool canUpgrade = false;
};

// Here the player empties the hospital's till, doubled for gems, and raises what all hospitals earn on their
// own, for tokens or, where these are too few, for gems.
class PassiveIncomePanel final : public Component {
public:
    std::function<void(const PassiveIncomeFigures&)> show;  // the card; set before it is shown

    void UpdatePanel() { show(Figures()); }
    void ClaimReward(bool isGem);
    void UpgradeIncomeLevel(bool isGem);
    PassiveIncomeFigures Figures() const;

    void OnShown() override { Run(KeepUp()); }

private:
    Routine KeepUp();  // with the money that comes in while the player looks
};

}  // namespace Quillon::Extensions::PassiveIncome
