#include "mechanics/screen/PanelSpot.h"

#include "engine/Clock.h"
#include "engine/Physics.h"
#include "engine/Report.h"
#include "mechanics/screen/ScreenHold.h"
#include "services/ExtensionMethods.h"

std::optional<PlayerCall> PanelSpot::CallPlayer() const {
    bool isWorthIt = triggerPoint->IsShown() && IsWorthAVisit();
    return PlayerCall{.place = triggerPoint->Position(),
                      .urgency = isWorthIt ? Urgency::Purchase : Urgency::KeepAway,
                      .isUnnoticed = stand.IsDone()};
}

void PanelSpot::OnZoneEnter(Collider& other) {
    if (other.Layer() == Layer::Player) LetIn(true);
}

void PanelSpot::OnZoneStay(Collider& other) {
    if (other.Layer() != Layer::Player || stand.IsDone()) return;
    bool isComplete = stand.Stay(float(Clock::Get().PhysicsStepSeconds()), !MayOpenOffer());
    ShowRing(isComplete ? 0 : stand.Ring());
    if (isComplete) OpenPanel();
}

void PanelSpot::OnZoneLeave(Collider& other) {
    if (other.Layer() != Layer::Player) return;
    stand.Leave();
    ShowRing(0);
    LetIn(false);
}

void PanelSpot::ShowRing(float share) {
    if (fillImage) ExtensionMethods::SetFillAmount(*fillImage, share);
}

void PanelSpot::Describe(Report& report) const {
    report("playerIn", stand.IsDone())("inTime", stand.Seconds());
}
