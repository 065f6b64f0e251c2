/*
 * Shows one set of objects while a video can be watched and the other when none is left; without a
 * manager both stay unchanged.
 */
#include "mechanics/MoneyBagRvWatchObjectSwitcher.h"

#include "mechanics/MoneyBagManagerBase.h"

void MoneyBagRvWatchObjectSwitcher::RefreshViews() const {
    if (!manager) return;
    bool hasVideo = manager->IsRvWatchAvailable();
    for (const Ref<SceneObject>& object : objectsDefault)
        if (object) object->SetActive(hasVideo);
    for (const Ref<SceneObject>& object : objectsNoWatchAvailable)
        if (object) object->SetActive(!hasVideo);
}
