#include "features/AbilitiesManagerArea.h"

#include "engine/Tween.h"
#include "engine/drawing/Particles.h"
#include "features/AbilitiesManager.h"
#include "features/AbilitiesPanel.h"
#include "services/EventManager.h"

void AbilitiesManagerArea::OnShown() {
    if (!AbilitiesManager::Instance()) return;
    if (AbilitiesManager::IsKnown()) return OpenObjects();
    Run(StartTutorial());
}

void AbilitiesManagerArea::OpenObjects() {
    for (const Ref<SceneObject>& thing : {triggerPoint, cabinObject, abilityPanelButton, abilitiesToken})
        if (thing) thing->Show();
}

void AbilitiesManagerArea::SetNotified(bool isNotified) {
    if (abilityPanelButtonNotification) abilityPanelButtonNotification->SetActive(isNotified);
    if (notifyParticle) isNotified ? notifyParticle->Play() : notifyParticle->Stop();
}

// ---- The first visit

void AbilitiesManagerArea::DrawAttention() { notifyParticle->Play(); }

Routine AbilitiesManagerArea::StartTutorial() {
    constexpr float kOverHat = 3;
    co_await Introduce(kOverHat);
    AbilitiesManager& abilities = *AbilitiesManager::Instance();
    abilities.abilitiesPanel->Run(abilities.abilitiesPanel->OpenTutorialUIList());
    co_await Until([&abilities] { return abilities.abilityCurrentLevel >= 0; });
    abilities.abilitiesPanel->EndTutorial();
    OpenObjects();
}

// ---- The player steps in

bool AbilitiesManagerArea::IsWorthAVisit() const {
    auto* abilities = AbilitiesManager::Instance();
    return abilities && abilities->CanBuyNext();
}

// The hat lifts.
void AbilitiesManagerArea::LetIn(bool isSomebodyThere) {
    if (!hat) return;
    KillTweens(*hat);
    LocalMoveTo(*hat, isSomebodyThere ? kHatLifted : kHatAtRest, 1);
    LocalRotateTo(*hat, FromEuler(isSomebodyThere ? Vector3(0) : kHatLeans), 1);
}

void AbilitiesManagerArea::OpenAbilitiesPanel() {
    EventManager::PopupOpenedEvent("AbilitiesPanel", "abilitiesCollider", "zone_1", "automatic");
    AbilitiesManager::Instance()->OpenPanel();
    SetNotified(false);
}
