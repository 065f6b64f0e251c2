#include "features/AbilitiesManagerArea.h"

#include "engine/Clock.h"
#include "engine/Physics.h"
#include "engine/Report.h"
#include "engine/Store.h"
#include "engine/Tween.h"
#include "engine/drawing/Particles.h"
#include "features/AbilitiesManager.h"
#include "features/AbilitiesPanel.h"
#include "mechanics/CameraDirector.h"
#include "mechanics/ScreenHold.h"
#include "services/EventManager.h"
#include "services/ExtensionMethods.h"
#include "services/Pool.h"

void AbilitiesManagerArea::OnShown() {
    auto* abilities = AbilitiesManager::Instance();
    if (!abilities) return;
    // A game that ended right after the first purchase is past its lesson too.
    bool isKnown = Store().GetInt(AbilitiesPanel::kTutorialKey) == 1 || abilities->abilityCurrentLevel >= 0;
    isKnown ? OpenObjects() : StartTutorial();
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

void AbilitiesManagerArea::StartTutorial() {
    constexpr float kArrowHeight = 1;
    Run(Tutorial(triggerPoint->Position() + kUp * kArrowHeight));
}

Routine AbilitiesManagerArea::Tutorial(Vector3 arrowPlace) {
    co_await Seconds(1);
    CameraDirector& camera = Hospital().Camera();
    co_await Until([&camera] { return !camera.cameraBusy; });
    triggerPoint->Show();
    camera.ShowPoint({.target = triggerPoint, .duration = 1.75f, .scaleTarget = cabinObject});
    notifyParticle->Play();
    Ref<SceneObject> arrow = Pool::Borrow("Arrow");
    if (arrow) arrow->SetPosition(arrowPlace);
    co_await Until([this] { return stand.IsDone(); });
    Pool::GiveBack(arrow.Get());
    AbilitiesManager& abilities = *AbilitiesManager::Instance();
    abilities.abilitiesPanel->Run(abilities.abilitiesPanel->OpenTutorialUIList());
    co_await Until([&abilities] { return abilities.abilityCurrentLevel >= 0; });
    abilities.abilitiesPanel->EndTutorial();
    OpenObjects();
}

// ---- The player steps in

std::optional<PlayerCall> AbilitiesManagerArea::CallPlayer() const {
    auto* abilities = AbilitiesManager::Instance();
    bool isWorthIt = abilities && abilities->CanBuyNext() && triggerPoint->IsShown();
    return PlayerCall{.place = triggerPoint->Position(),
                      .urgency = isWorthIt ? Urgency::Purchase : Urgency::KeepAway,
                      .isUnnoticed = stand.IsDone()};
}

void AbilitiesManagerArea::OnZoneEnter(Collider& other) {
    if (other.Layer() == Layer::Player) MoveHat(kHatLifted, {});
}

void AbilitiesManagerArea::OnZoneStay(Collider& other) {
    if (other.Layer() != Layer::Player || stand.IsDone()) return;
    bool isComplete = stand.Stay(float(Clock::Get().PhysicsStepSeconds()), !MayOpenOffer());
    ShowRing(isComplete ? 0 : stand.Ring());
    if (isComplete) OpenAbilitiesPanel();
}

void AbilitiesManagerArea::OnZoneLeave(Collider& other) {
    if (other.Layer() != Layer::Player) return;
    stand.Leave();
    ShowRing(0);
    MoveHat(kHatAtRest, kHatLeans);
}

void AbilitiesManagerArea::MoveHat(Vector3 place, Vector3 degrees) {
    if (!hat) return;
    KillTweens(*hat);
    LocalMoveTo(*hat, place, 1);
    LocalRotateTo(*hat, FromEuler(degrees), 1);
}

void AbilitiesManagerArea::ShowRing(float share) {
    if (fillImage) ExtensionMethods::SetFillAmount(*fillImage, share);
}

void AbilitiesManagerArea::OpenAbilitiesPanel() {
    EventManager::PopupOpenedEvent("AbilitiesPanel", "abilitiesCollider", "zone_1", "automatic");
    AbilitiesManager::Instance()->OpenPanel();
    SetNotified(false);
}

void AbilitiesManagerArea::Describe(Report& report) const {
    report("playerIn", stand.IsDone())("inTime", stand.Seconds());
}
