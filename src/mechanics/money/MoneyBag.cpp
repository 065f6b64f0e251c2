#include "mechanics/money/MoneyBag.h"

#include "engine/Physics.h"
#include "engine/Report.h"
#include "mechanics/money/MoneyBagManagerBase.h"

void MoneyBag::RefreshView(int modelIndex, bool rvWatchAvailable) const {
    for (const auto* views : {&viewsDefault, &viewsNoRvWatches})
        for (size_t i = 0; i < views->size(); i++)
            if (const Ref<SceneObject>& view = (*views)[i])
                view->SetActive(int(i) == modelIndex && (views == &viewsDefault) == rvWatchAvailable);
}

void MoneyBag::OnZoneStay(Collider& other) {
    if (other.Layer() != Layer::Player || playerIn || !manager || !manager->MayOpen()) return;
    playerIn = true;
    manager->OpenPanel();
}

void MoneyBag::OnZoneLeave(Collider& other) {
    if (other.Layer() == Layer::Player) playerIn = false;
}

void MoneyBag::Describe(Report& report) const { report("playerIn", playerIn); }
