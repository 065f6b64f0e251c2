// Where abilities are bought, one after the other. What was bought is golden, the next one has a blue frame,
// and all later ones are pale. Special ones are larger and violet.
#pragma once
#include <optional>
#include <vector>

#include "engine/interface/Kit.h"
#include "engine/interface/ScrollView.h"
#include "mechanics/player/AbilityValues.h"

// One step of the list.
struct AbilitiesHolder {
    SceneObject& object;
    bool isSpecial;
    Image& abilityImage;
    Label &levelText, &abilityText, &abilityValueText, &abilityLevelText;
    Image& unlockedOutline;
    SceneObject &unlockedBackground, &unlockedConnector, &unlockedTick, &lockedLock;
    SceneObject& holderParticles;  // burst when it is bought

    enum class State { Bought, Next, Locked };
    void Show(State state) const;
};

struct AbilitiesPanelView {
    Label& levelText;  // of the player
    Button& exitButton;
    ScrollView& scroll;
    std::vector<AbilitiesHolder> abilities;
    SceneObject& darkBackground;  // makes all that comes after the next step pale

    struct NextStep {
        Image& image;
        Label &levelText, &name, &value;
    } next;

    Label& currencyText;  // tokens owned / price
    Kit::ButtonParts upgradeButton;
    SceneObject& tutorialObjectParent;  // its children show a new player what to press

    // At the lower edge while the next special ability is out of sight.
    struct SpecialHint {
        SceneObject& nextSpecialAbility;
        Image& nextSpecialAbilityImage;
        Label& nextSpecialAbilityLevelText;
    } hint;

    // Offers gems in place of the tokens that are missing.
    struct NotEnoughTokens {
        SceneObject& panel;
        Label& neededCountTM;
        Kit::ButtonParts exchange;  // its label is gemValueTM
    } notEnough;
};

// Sits on the panel itself. Tokens leave the purse in the moment in which the ability works, and only then.
class AbilitiesPanel final : public Component {
public:
    static constexpr const char* kTutorialKey = "AbilityTutorialDone";
    static std::string LevelText(int level) { return "<size=90%>等级 </size>" + std::to_string(level); }

    std::optional<AbilitiesPanelView> view;

    bool IsOpen() const { return Object().IsShown() || view->notEnough.panel.IsShown(); }
    void UpgradeButton();
    void ExchangeButton();
    void SetAbilitiesLevelText();
    void SetTokenAmountText();
    void SetBackgroundColors();
    void CheckNextSpecialAbility();
    static int GetGemValue();  // tokens for one gem

    // ---- The first visit: there is no way out but the first ability, which is free
    Routine OpenTutorialUIList();
    void EndTutorial();

    void OnShown() override;
    void OnHidden() override;
    void Describe(Report& report) const override;

private:
    Routine Arrange();
    Routine Upgrade();
    bool UpdateGridPosition(double seconds);  // to the next one; true: it is on its way
    void LetHoldersPop();
    void SetNotEnoughtPanel(int needed);
    void TokenNotEnough();

    bool upgradeButtonAvailable = true;
    int cachedGemValue = 0, cachedTokenCount = 0;  // the exchange that is offered
};
