// Abilities that the player buys with tokens, one after the other along a single list. They are the player's:
// every hospital has the same ones.
#pragma once
#include <string>
#include <vector>

#include "engine/Component.h"
#include "features/AbilitiesConfig.h"
#include "mechanics/player/AbilityValues.h"

class AbilitiesPanel;
class Image;
class Label;
class Particles;

// Told once a special ability was bought.
struct AbilitiesSpecialInfo {
    Ref<SceneObject> panel;
    Ref<Label> abilityName, abilityInfo;
    Ref<Image> abilityIcon;

    void SetAbilitiyInfo(std::string_view name, std::string_view info, const std::string& icon) const;
};

// Over the player's head, when its information was read.
struct AbilityEarnView {
    Ref<SceneObject> object, holder;  // the second one grows and shrinks
    Ref<Image> picture;
    Ref<Particles> abilityParticle, radiusParticle;  // the second one for what reaches further now
};

class AbilitiesManager final : public Component, public Single<AbilitiesManager> {
public:
    static float GetAbilityValue(Ability::AbilityType type) { return Ability::ValueOf(type); }
    static bool IsSpecial(const Ability& ability);
    static bool IsType(std::string_view name);  // as the table calls it
    static bool IsKnown();  // the first one was bought, in whichever hospital

    // ---- The list
    void FillAbilities();
    const std::string& GetDescription(Ability::AbilityType type) const;
    const std::string& GetMiniIcon(Ability::AbilityType type) const;
    const Ability* Next() const;  // none when all are bought
    bool CanBuyNext() const;
    int ShownLevel() const { return abilityCurrentLevel + 2; }  // everybody begins at 1

    void BuyCurrentAbility();  // the buyer has looked into the purse
    void CheckForNotification();

    // ---- Panels
    void OpenPanel();
    void OpenPanelButton();  // on the HUD
    void OpenSpecialInfo();
    void AbilityEarnEffect();  // closes the information, and ends at the panel again

    // ---- From the scene
    AbilitiesConfig abilitiesConfig;
    std::vector<Ability> abilityList;
    Ref<AbilitiesPanel> abilitiesPanel;
    AbilitiesSpecialInfo specialInfo;
    AbilityEarnView earnView;

    int abilityCurrentLevel = -1;  // place in the list of the last one bought
    bool everythingIsReady = false;

    void OnCreated() override;
    void OnStarted() override;
    void Describe(Report& report) const override;

private:
    void LoadAbilities();
    void SaveAbilities(const Ability& bought);
    void IncreaseAbilitiesLevel();
    void SetSpecialInfo(const Ability& ability);
    Routine Begin();
    Routine ShowEarned();

    Ability::AbilityType cachedIndex = Ability::AbilityType::Income;  // of the last special one
};
