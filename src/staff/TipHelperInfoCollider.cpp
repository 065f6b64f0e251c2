#include "staff/TipHelperInfoCollider.h"

#include "economy/UIManager.h"
#include "engine/Physics.h"
#include "mechanics/money/TipCollector.h"
#include "staff/TipHelperManager.h"

static bool IsFree(const Collider& other) {
    auto* collectors = TipHelperManager::Instance();
    return other.Layer() == Layer::Player && UIManager::Instance() && collectors && !collectors->TutorialShow;
}

void TipHelperInfoCollider::OnZoneEnter(Collider& other) {
    if (IsFree(other) && !_tipHelper->isBought)
        UIManager::Instance()->TipCollectorInfoOpen(_tipHelper->SignPlace(), false);
}

void TipHelperInfoCollider::OnZoneLeave(Collider& other) {
    if (IsFree(other)) UIManager::Instance()->TipCollectorInfoClose(true);
}
