// The cabin in the hall where the player learns. Its hat lifts for whoever steps in.
#pragma once
#include "features/PanelBooth.h"

class Particles;

// A player who comes for the first time leaves with an ability.
class AbilitiesManagerArea final : public PanelBooth, public Single<AbilitiesManagerArea> {
public:
    static constexpr Vector3 kHatAtRest{0, 2.12f, -0.156f}, kHatLifted{0, 2.7f, 0.197f};
    static constexpr Vector3 kHatLeans{340, 0, 0};

    void SetNotified(bool isNotified);  // there are tokens enough for the next ability
    void OpenObjects();
    void OpenAbilitiesPanel();

    // ---- From the scene
    Ref<SceneObject> abilityPanelButton, abilityPanelButtonNotification;  // of the HUD
    Ref<SceneObject> abilitiesToken, hat;
    Ref<Particles> notifyParticle;

    void OnCreated() override { BecomeInstance(); }
    void OnShown() override;

protected:
    bool IsWorthAVisit() const override;
    void LetIn(bool isSomebodyThere) override;
    void OpenPanel() override { OpenAbilitiesPanel(); }
    void DrawAttention() override;

private:
    Routine StartTutorial();
};
