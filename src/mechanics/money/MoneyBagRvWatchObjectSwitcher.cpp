#include "mechanics/money/MoneyBagRvWatchObjectSwitcher.h"

#include "mechanics/money/MoneyBagManagerBase.h"

void MoneyBagRvWatchObjectSwitcher::RefreshViews() const {
    if (!manager) return;
    bool hasVideo = manager->IsRvWatchAvailable();
    for (const Ref<SceneObject>& object : objectsDefault)
        if (object) object->SetActive(hasVideo);
    for (const Ref<SceneObject>& object : objectsNoWatchAvailable)
        if (object) object->SetActive(!hasVideo);
}
