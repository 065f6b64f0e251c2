// A bag of money on the floor. Standing still beside it opens the offer.
#pragma once
#include <vector>

#include "engine/SceneObject.h"

class MoneyBagManagerBase;

class MoneyBag : public Component {
public:
    // Bag, wallet and safe; the second row is what they look like when no video is left.
    std::vector<OwnRef<SceneObject>> viewsDefault, viewsNoRvWatches;
    Ref<MoneyBagManagerBase> manager;
    bool playerIn = false;  // the offer has been opened during this visit

    void RefreshView(int modelIndex, bool rvWatchAvailable) const;

    void OnZoneStay(Collider& other) override;
    void OnZoneLeave(Collider& other) override;
    void OnHidden() override { playerIn = false; }
    void Describe(Report& report) const override;
};
